import { StyleSheet, Text, View } from "react-native";
import { CommonUtils } from "#/ui/format/CommonUtils";
import { OBBaseModal } from "#/ui/modals/OBBaseModal";
import type { OfferSegmentation } from "../model/OfferSegmentation";
import { SegmentationImageTypeFormatter } from "../services/SegmentationImageTypeFormatter";

declare module "#/core/navigation/RootParamList" {
  interface RootParamList {
    SegmentationGroupInfoModal: { segmType?: OfferSegmentation } | undefined;
  }
}

/** Says why a member has a favourites offer. */
export class SegmentationGroupInfoModal extends OBBaseModal<"SegmentationGroupInfoModal"> {
  override componentDidMount() {
    super.componentDidMount();
    if (!this.props.route.params?.segmType) this.onBackPressed();
  }

  override renderContent() {
    const { segmType } = this.props.route.params ?? {};
    if (!segmType) return null;
    const { imageType, title, description } = segmType;
    return (
      <View style={styles.content}>
        {this.getCloseViewComponent()}
        {this.getHeaderImgComponent(SegmentationImageTypeFormatter.getImage(imageType))}
        <Text accessibilityRole="header" style={this.getTitleStyle(styles.title)}>
          {CommonUtils.capitalizeFirstLetter(title)}
        </Text>
        <Text style={this.getDescriptionStyle(styles.description)}>{description}</Text>
      </View>
    );
  }
}

const styles = StyleSheet.create({
  content: { alignItems: "center", paddingBottom: 20 },
  title: { paddingBottom: 20 },
  description: { paddingBottom: 0 },
});
