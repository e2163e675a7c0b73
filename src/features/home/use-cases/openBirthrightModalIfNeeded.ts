import { EModalConstants } from "#/core/navigation/EModalConstants";
import { navigate } from "#/core/navigation/navigationRef";
import { startQuestionsAnswered } from "#/core/navigation/startQuestions";
import { OriginalStorageModel } from "#/core/records/OriginalStorageModel";
import { AppStore } from "#/core/state/AppStore";
import type { CouponEntity } from "#/features/offers/model/CouponEntity";
import { isValenciano } from "#/i18n/locale";
import { BirthdayCouponNames } from "../model/BirthdayCouponNames";

const { ES_V1, ES_V2, CA_V1, CA_V2 } = BirthdayCouponNames;

const isBirthdayCoupon = ({ name }: CouponEntity) =>
  isValenciano() ? name.va === CA_V1 || name.va === CA_V2 : name.es === ES_V1 || name.es === ES_V2;

const loadGreetedYear = () =>
  OriginalStorageModel.Settings.loadFromStorage().then(
    ({ birthdayModalHasBeenShown }) => birthdayModalHasBeenShown,
    () => 0,
  );

/** Congratulates a member who has got a birthday coupon, once a year. */
export async function openBirthrightModalIfNeeded(): Promise<void> {
  const findCoupon = () => Object.values(AppStore.getState().CouponsReducer.coupons).find(isBirthdayCoupon);
  if (!findCoupon() || (await loadGreetedYear()) === new Date().getFullYear()) return;
  await startQuestionsAnswered();
  // The member may have logged out meanwhile.
  const birthdayCoupons = findCoupon();
  if (!birthdayCoupons) return;
  navigate(EModalConstants.BIRTHDAY_MODAL, { birthdayCoupons });
}
