import { EModalConstants } from "#/core/navigation/EModalConstants";
import { navigate } from "#/core/navigation/navigationRef";
import { homeTabsInFront, startQuestionsAnswered } from "#/core/navigation/startQuestions";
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

async function findDueCoupon() {
  const greetedYear = await loadGreetedYear();
  if (greetedYear === new Date().getFullYear()) return undefined;
  return Object.values(AppStore.getState().CouponsReducer.coupons).find(isBirthdayCoupon);
}

/** Congratulates a member who has got a birthday coupon, once a year. */
export async function openBirthrightModalIfNeeded(): Promise<void> {
  if (!(await findDueCoupon())) return;
  await startQuestionsAnswered();
  await homeTabsInFront();
  // The member may have been greeted meanwhile, or have logged out.
  const birthdayCoupons = await findDueCoupon();
  if (birthdayCoupons) navigate(EModalConstants.BIRTHDAY_MODAL, { birthdayCoupons });
}
