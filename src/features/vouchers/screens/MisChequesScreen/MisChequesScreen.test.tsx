import { act, screen } from "@testing-library/react-native";
import { startSession } from "#/core/requests/testing/startSession";
import { renderRoutes } from "#/ui/testing/renderRoutes";
import { useDevBackend } from "../../../../../dev-backend/testing/useDevBackend";
import { asUserUpdateMyCheques, asUserUpdateMyNextCheque, loadVouchers } from "../../use-cases/userCheques";
import { MisChequesScreen } from "./MisChequesScreen";

describe("the vouchers' screen", () => {
  const backend = useDevBackend();

  it("shows the known code while the connection is slow", async () => {
    await startSession(backend);
    await asUserUpdateMyNextCheque();
    const { letGo } = backend.holdNext("GET /V1_account/getCheques");
    renderRoutes({ MisChequesScreen });
    const [{ shortCode }] = backend.world.vouchers[backend.world.members[0].id].vouchers;
    expect(await screen.findByText(shortCode)).toBeOnTheScreen();
    await act(letGo);
  });

  it("shows the code of a voucher that is newer than the stored history", async () => {
    await startSession(backend);
    await asUserUpdateMyNextCheque();
    const [newest] = backend.world.vouchers[backend.world.members[0].id].vouchers.splice(0, 1);
    await asUserUpdateMyCheques();
    renderRoutes({ MisChequesScreen });
    expect(screen.getByText(newest.shortCode)).toBeOnTheScreen();
  });

  it("shows on the next day that a voucher has been used meanwhile", async () => {
    await startSession(backend);
    await asUserUpdateMyNextCheque();
    await loadVouchers();
    const [voucher] = backend.world.vouchers[backend.world.members[0].id].vouchers;
    voucher.redeemedOn = "2027-03-09";
    jest.useFakeTimers({ now: Date.now() + 24 * 3600 * 1000, advanceTimers: true });
    renderRoutes({ MisChequesScreen });
    expect(screen.getByText(voucher.shortCode)).toBeOnTheScreen();
    expect(await screen.findByText("¡Cheque ya canjeado!")).toBeOnTheScreen();
    jest.useRealTimers();
  });
});
