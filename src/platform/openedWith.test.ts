import { Linking } from "react-native";
import { forgetLaunchLink, getLaunchLink, keepTapsForRestart, onLink } from "./links";
import { leaveToNextRun, takeFromLastRun } from "./openedWith";

const FIRST = "https://www.ruvizi.example/qr/?code=DESAYUNO";
const SECOND = "devivoz://cheques";

function restart() {
  leaveToNextRun();
  takeFromLastRun();
}

describe("the link that started the app", () => {
  let tap: (event: { url: string }) => void;
  beforeEach(() => {
    jest.spyOn(Linking, "getInitialURL").mockResolvedValue(FIRST);
    jest.spyOn(Linking, "addEventListener").mockImplementation((_event, listener) => {
      tap = listener;
      return { remove() {} } as ReturnType<typeof Linking.addEventListener>;
    });
    takeFromLastRun();
  });

  it("waits for the end of maintenance, and is not told again after the next restart", async () => {
    restart();
    expect(await getLaunchLink()).toBe(FIRST);
    restart();
    expect(await getLaunchLink()).toBeNull();
  });

  it("gives way to one that is tapped during maintenance", async () => {
    const open = keepTapsForRestart();
    tap({ url: SECOND });
    restart();
    open();
    expect(await getLaunchLink()).toBe(SECOND);
  });

  it("counts no more after a maintenance that ends without a restart, and new taps are followed at once", async () => {
    const open = keepTapsForRestart();
    tap({ url: SECOND });
    open();
    const follow = jest.fn();
    onLink(follow);
    tap({ url: SECOND });
    expect(follow).toHaveBeenCalledTimes(1);
    restart();
    expect(await getLaunchLink()).toBeNull();
  });

  it("is not told to the next member", async () => {
    expect(await getLaunchLink()).toBe(FIRST);
    forgetLaunchLink();
    expect(await getLaunchLink()).toBeNull();
  });
});
