import type { ReactNode } from "react";
import { Image, StyleSheet, Text, View } from "react-native";
import { I18nConstants } from "#/i18n/I18nConstants";
import { TR } from "#/i18n/TR";
import { textStyles } from "#/ui/theme/textStyles";
import { Touchable } from "#/ui/widgets/Touchable";
import { getCreditCardImage } from "../../components/cardLooks";
import { SelectPayCardSubsection } from "../../components/SelectPayCardSubsection";
import { ECreditCardType, ETolCardMethod } from "../../model/payment";
import { ChoiceCard, RadioImage } from "./ChoiceCard";
import { SelectRuviziPaymentTypeField } from "./SelectRuviziPaymentTypeField";
import type { SelectPayMethodController } from "./useSelectPayMethodController";

/** The choice of a new card, which the online store does not keep yet. */
export function SelectPayMethodListFooter(controller: SelectPayMethodController) {
  const { selectedCreditCart, paymentType, type1RedSys, type4ClientVisa } = controller;
  const method = selectedCreditCart ? undefined : paymentType?.id;
  return (
    <View style={styles.section}>
      <View style={styles.heading}>
        <Text accessibilityRole="header" style={textStyles.toolbarTitle}>
          {TR(I18nConstants.TR_PAGAR_CON_OTRA_TARJETA)}
        </Text>
        <Text style={textStyles.small}>{TR(I18nConstants.TR_ANYADE_UNA_NUEVA_TARJETA)}</Text>
      </View>
      {type1RedSys && <RedsysPayTypeCard {...controller} isActive={method === ETolCardMethod.REDSYS} />}
      {type4ClientVisa && <VisaRuviziClientCard {...controller} isActive={method === ETolCardMethod.CLIENT_VISA} />}
    </View>
  );
}

type OptionProps = SelectPayMethodController & { isActive: boolean };

function RedsysPayTypeCard({ type1RedSys, isActive, storeCard, selectRedsysType, selectStoreRedsysType }: OptionProps) {
  return (
    <SelectPayCardHeader
      title={TR(I18nConstants.TR_TARJETA_BANCARIA)}
      brands={[ECreditCardType.VISA, ECreditCardType.MASTER_CARD]}
      isActive={isActive}
      onPress={selectRedsysType}
    >
      {type1RedSys?.storageCardEnabled && (
        <SaveCardRow isActive={isActive && storeCard} onPress={selectStoreRedsysType} />
      )}
    </SelectPayCardHeader>
  );
}

function VisaRuviziClientCard(controller: OptionProps) {
  const { type4ClientVisa, isActive, payType, storeCard } = controller;
  return (
    <SelectPayCardHeader
      title={TR(I18nConstants.TR_VISA_RUVIZI)}
      brands={[ECreditCardType.RUVIZI]}
      isActive={isActive}
      onPress={controller.selectRuviziType}
    >
      <SelectRuviziPaymentTypeField payType={payType} onSelectPayType={controller.selectRuviziTypePayment} />
      {type4ClientVisa?.storageCardEnabled && (
        <SaveCardRow isActive={isActive && storeCard} onPress={controller.selectStoreRuviziType} />
      )}
    </SelectPayCardHeader>
  );
}

const SaveCardRow = (props: { isActive: boolean; onPress: () => void }) => (
  <SelectPayCardSubsection
    {...props}
    inverted
    title={TR(I18nConstants.TR_ANYADIR_A_MIS_TARJETAS)}
    subtitle={TR(I18nConstants.TR_GUARDAR_ESTA_TARJETA_EN_MIS_TARJETAS_PARA_FUTURAS_COMPRAS)}
  />
);

type HeaderProps = {
  title: string;
  brands: ECreditCardType[];
  isActive: boolean;
  onPress: () => void;
  children: ReactNode;
};

function SelectPayCardHeader({ title, brands, isActive, onPress, children }: HeaderProps) {
  return (
    <ChoiceCard isActive={isActive}>
      <View style={styles.header}>
        <Touchable
          onPress={onPress}
          hitSlop={11}
          accessibilityRole="radio"
          aria-checked={isActive}
          accessibilityLabel={title}
        >
          <RadioImage isActive={isActive} />
        </Touchable>
        {brands.map((type) => (
          <Image key={type} source={getCreditCardImage({ type })} style={styles.brand} />
        ))}
        <Text style={styles.title}>{title}</Text>
      </View>
      {children}
    </ChoiceCard>
  );
}

const styles = StyleSheet.create({
  section: { gap: 10 },
  heading: { gap: 5, marginBottom: 5 },
  header: { flexDirection: "row", alignItems: "center" },
  brand: { width: 39, height: 26, resizeMode: "contain", marginRight: 5 },
  title: { ...textStyles.rowLabel, flex: 1, marginLeft: 7 },
});
