/*
 * Lets the member type a promotional code, apply it and remove those already applied. The applied
 * codes come from the cart through a hook, so a successful call shows up there and the list is not
 * changed by hand. Local state holds only the typed text and what is under way: one flag for
 * applying and a list of ids for removals. Failures end in a dialog, except that nothing is said
 * when the member has left.
 */
import { useState } from "react";
import { ActivityIndicator, Image, StyleSheet, Text, TextInput, View } from "react-native";
import { EServiceErrorCodes } from "#/core/model/EServiceErrorCodes";
import type { Id } from "#/core/model/Id";
import { useEnabledPromotionalCodes, useUserPromotionalCodeApplied } from "#/features/cart/hooks/appliedCoupons";
import {
  asUserAddPromotionalCodeToShoppingCart,
  asUserRemoveCouponByIdFromShoppingCart,
} from "#/features/cart/use-cases/cartCoupons";
import { I18nConstants } from "#/i18n/I18nConstants";
import { TR } from "#/i18n/TR";
import { DialogUtils } from "#/ui/dialogs/DialogUtils";
import { inEuros } from "#/ui/format/inEuros";
import { AppColors } from "#/ui/theme/AppColors";
import { AppImages } from "#/ui/theme/AppImages";
import { textStyles } from "#/ui/theme/textStyles";
import { OBCard } from "#/ui/widgets/OBCard";
import { OBTouchableImage } from "#/ui/widgets/OBTouchableImage";
import { TextButton } from "#/ui/widgets/TextButton";
import { useFieldLine } from "#/ui/widgets/useFieldLine";

/** A field for promotional codes, where the delivery zone allows them, and the list of those applied. */
export function SummaryAddCouponCard() {
  const isEnabled = useEnabledPromotionalCodes();
  const appliedCodes = useUserPromotionalCodeApplied();
  const [code, setCode] = useState("");
  const [isApplying, setIsApplying] = useState(false);
  // The ids of the codes being removed. It is a list because several removals can run at once,
  // each with its own spinner.
  const [leaving, setLeaving] = useState<Id[]>([]);
  const { lineStyle, whileFocused } = useFieldLine();
  // Has to come after all the hooks above, because the zone may change while the card is mounted.
  if (!isEnabled) return null;

  async function apply() {
    // The keyboard's done key and the button both lead here, so a second press while a code is on
    // its way is ignored.
    if (isApplying) return;
    setIsApplying(true);
    try {
      await asUserAddPromotionalCodeToShoppingCart(code);
      // The field is emptied only after success. A refused code stays, so the member can correct
      // it.
      setCode("");
    } catch (failure) {
      // MEMBER_HAS_LEFT means that there is nobody left to tell, so no dialog opens.
      if (failure !== EServiceErrorCodes.MEMBER_HAS_LEFT) DialogUtils.showNoCouponAddedModal();
    }
    // Reached after success and failure alike, since the catch above does not throw again.
    // Otherwise the field would stay locked.
    setIsApplying(false);
  }

  async function remove(id: Id) {
    // Both changes to this list start from its latest value, as removals can overlap. With 3 and 7
    // under way it is [3, 7], and when 3 ends the filter leaves [7]. Using the value of an old
    // render could bring 3 back or lose 7.
    setLeaving((last) => [...last, id]);
    try {
      await asUserRemoveCouponByIdFromShoppingCart(id);
      // A removal also clears whatever is typed in the field.
      setCode("");
    } catch (failure) {
      DialogUtils.showGeneralConnectionErrorModal(failure);
    }
    setLeaving((last) => last.filter((other) => other !== id));
  }

  // Serves as the field's label for screen readers too, because the visible hint goes away once
  // something is typed.
  const placeholder = TR(I18nConstants.TR_INTRODUCE_EL_CODIGO_DE_DESCUENTO);
  // With an empty field neither the done key nor the button has a handler, and the button is faded
  // to half. The bin of a code gives way to a spinner of the same size while its id is in leaving.
  return (
    <OBCard style={styles.card}>
      <View style={styles.row}>
        <Image source={AppImages.IC_CUPON_DISCOUNT} style={styles.icon} />
        <Text accessibilityRole="header" style={styles.title}>
          {TR(I18nConstants.TR_TIENES_UN_CUPON_DESCUENTO_INTERROGACION)}
        </Text>
      </View>
      <View style={styles.row}>
        <TextInput
          value={code}
          onChangeText={setCode}
          placeholder={placeholder}
          placeholderTextColor={AppColors.TEXT_6C6A7C}
          accessibilityLabel={placeholder}
          autoCapitalize="none"
          autoCorrect={false}
          editable={!isApplying}
          returnKeyType="done"
          onSubmitEditing={code ? apply : undefined}
          {...whileFocused}
          style={[styles.field, lineStyle]}
        />
        <TextButton
          onPress={code ? apply : undefined}
          loading={isApplying}
          style={!code && styles.off}
          textStyle={textStyles.smallTextButton}
        >
          {TR(I18nConstants.TR_APLICAR)}
        </TextButton>
      </View>
      {appliedCodes.map(({ id, name, import: amount }) => (
        <View key={id} style={styles.row}>
          <Text style={styles.name}>{name}</Text>
          <Text style={textStyles.rowLabel}>{`- ${inEuros(amount)}`}</Text>
          {leaving.includes(id) ? (
            <ActivityIndicator size="small" color={AppColors.ORANGE_F8951D} style={styles.bin} />
          ) : (
            <OBTouchableImage
              source={AppImages.IC_TRASH_LINE}
              onPress={() => remove(id)}
              accessibilityLabel={`${TR(I18nConstants.TR_ELIMINAR)} ${name ?? ""}`}
              style={styles.bin}
              touchableStyle={styles.binFrame}
            />
          )}
        </View>
      ))}
    </OBCard>
  );
}

/**
 * In browsers a text field has a minimum width and an outline of its own. minWidth 0 lets it
 * shrink beside the button, and outlineWidth 0 leaves the focus to be shown by lineStyle.
 */
const styles = StyleSheet.create({
  card: { padding: 15, gap: 15 },
  row: { flexDirection: "row", alignItems: "center" },
  icon: { width: 28, height: 28, resizeMode: "contain", marginRight: 12 },
  title: { ...textStyles.rowLabel, flex: 1 },
  field: {
    ...textStyles.body,
    flex: 1,
    minWidth: 0,
    height: 44,
    marginRight: 15,
    padding: 0,
    outlineWidth: 0,
  },
  off: { opacity: 0.5 },
  name: { ...textStyles.productName, flex: 1, marginRight: 10 },
  bin: { width: 20, height: 20 },
  binFrame: { marginLeft: 15 },
});
