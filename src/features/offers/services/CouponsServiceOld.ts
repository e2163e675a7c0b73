import { TaskAddQR } from "../api/TaskAddQR";

/** The old member service's part of `CouponsService`. */
export const CouponsServiceOld = {
  async addQrCoupon(vale: string): Promise<string> {
    const { success, data } = await new TaskAddQR(vale).executeAsPromise();
    if (success === false) throw data?.data?.message;
    return vale;
  },
};
