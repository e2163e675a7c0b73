import { dayjs } from "#/core/model/dayjs";
import { EModalConstants } from "#/core/navigation/EModalConstants";
import { navigate } from "#/core/navigation/navigationRef";
import { AppStore } from "#/core/state/AppStore";

const DAYS_TO_GET_A_CODE = 3;

/** Offers help to a member who still has no member code some days after signing up. */
export async function openUserIssueModalIfNeeded(): Promise<void> {
  const { userData } = AppStore.getState().UserReducer;
  const signUp = userData?.datosInternos.fechaCreacion;
  if (!signUp || userData.codigoSocio) return;
  if (!dayjs(signUp).add(DAYS_TO_GET_A_CODE, "day").isBefore(dayjs(), "day")) return;
  await new Promise<void>((onClose) => navigate(EModalConstants.USER_ISSUES_MODAL, { onClose }));
}
