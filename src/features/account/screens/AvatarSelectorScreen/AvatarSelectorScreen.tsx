import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { goBack } from "#/core/navigation/navigationRef";
import { I18nConstants } from "#/i18n/I18nConstants";
import { TR } from "#/i18n/TR";
import { bodyColumn, Screen } from "#/ui/layout/Screen";
import { useAppSize } from "#/ui/layout/useAppSize";
import { AppImages } from "#/ui/theme/AppImages";
import { OBButton } from "#/ui/widgets/OBButton";
import { OBToolbar } from "#/ui/widgets/OBToolbar";
import { Touchable } from "#/ui/widgets/Touchable";
import { AvatarImage, GetImageFromAvatarCode } from "../../components/AvatarImage";
import { EAvatarCode } from "../../model/AvatarReducer";
import { AvatarUtils } from "../../services/AvatarUtils";

const CODES = Object.values(EAvatarCode).filter((code) => typeof code === "number");
const COLUMNS = 3;

/** Lets the member pick the picture that stands at the head of the profile. */
export function AvatarSelectorScreen() {
  const [selectedAvatar, setSelectedAvatar] = useState<EAvatarCode>();
  const { width } = useAppSize();
  const title = TR(I18nConstants.TR_SELECCIONA_UN_AVATAR);

  function accept() {
    // The state changes at once; only storing it on the device can fail.
    if (selectedAvatar !== undefined) {
      AvatarUtils.getInstance()
        .storeUserAvatar(selectedAvatar)
        .catch(() => {});
    }
    goBack();
  }

  return (
    <Screen
      toolbar={<OBToolbar title={title} imgLeftSource={AppImages.IC_CLOSE} />}
      scrolls
      footer={<OBButton text={TR(I18nConstants.TR_ACEPTAR)} onPress={accept} />}
      style={styles.scroll}
    >
      <View accessibilityRole="radiogroup" style={styles.grid}>
        {CODES.map((code) => (
          <Touchable
            key={code}
            accessibilityRole="radio"
            aria-checked={code === selectedAvatar}
            accessibilityLabel={`${title}, ${code + 1}`}
            onPress={() => setSelectedAvatar(code)}
            style={styles.cell}
          >
            <AvatarImage
              avatarImage={GetImageFromAvatarCode(code)}
              size={Math.min(width, bodyColumn.maxWidth) / COLUMNS - 50}
              isSelected={code === selectedAvatar}
            />
          </Touchable>
        ))}
      </View>
    </Screen>
  );
}

const styles = StyleSheet.create({
  scroll: { paddingTop: 10, paddingHorizontal: 0 },
  grid: { flexDirection: "row", flexWrap: "wrap", rowGap: 20 },
  cell: { width: `${100 / COLUMNS}%`, alignItems: "center" },
});
