import { readdirSync, readFileSync } from "node:fs";
import { join } from "node:path";
import { createContext, runInContext } from "node:vm";
import type { phoneKeys } from "../../app.config";
import type { Backend } from "../../dev-backend/createBackend";
import { eventually, LIMIT_MS } from "./eventually";
import { expoModules, nativeMark, nativeModules, type Stores } from "./nativeModules";

type View = { tag: number; name: string; props: Record<string, unknown>; instance: unknown; children: View[] };
type Global = Record<string, unknown>;
export type PhoneSystem = "android" | "ios";
type Tell = (instance: unknown, event: string, payload: object) => void;

/** The part of Expo's native side that is no module: classes that its script extends, and network calls. */
const EXPO = `
class EventEmitter {
  addListener() { return { remove() {} }; }
  removeListener() {}
  removeAllListeners() {}
}
class SharedObject extends EventEmitter {}
class NativeResponse extends SharedObject {
  get status() { return this.answer.status; }
  get url() { return this.answer.url; }
  get _rawHeaders() { return this.answer.headers; }
  async text() { return this.answer.text; }
}
class NativeRequest extends SharedObject {
  constructor(response) { super(); this.response = response; }
  async start(address, call, body) {
    for (const [name, value] of call.headers) if (typeof value !== "string") throw new TypeError(name + " is no text");
    this.response.answer = await new Promise((resolve, reject) => {
      this.cancel = () => reject(new Error("cancelled"));
      callServices(address, call, body).then(resolve, reject);
    });
  }
}
globalThis.expo = {
  EventEmitter, SharedObject, NativeModule: EventEmitter, SharedRef: SharedObject,
  modules: { ExpoFetchModule: { NativeRequest, NativeResponse } },
  reloadAppAsync: async () => { globalThis.hasRestarted = true; },
  uuidv4: () => "phone", getViewConfig: () => ({ validAttributes: {}, directEventTypes: {} }),
};`;

const sizeOf = ({ props }: View) => ({ x: 0, y: 0, width: 390, height: props.flex === 1 ? 844 : 100 });

function textOf({ name, props, children }: View): string {
  return name === "RCTRawText" ? String(props.text) : children.map(textOf).join("");
}

const pause = (ms: number) => new Promise((end) => setTimeout(end, ms));

const within = (view: View): View[] => [view, ...view.children.flatMap(within)];

/** The screen that lies above all others. */
function inFront(view: View): View {
  const stack = within(view).find(({ name }) => name === "RNSScreenStack");
  const screen = stack?.children.findLast(({ name }) => /^RNS(Modal)?Screen$/.test(name));
  return screen ? inFront(screen) : view;
}

const isCalled = (view: View, name: string | RegExp) => {
  const own = String(view.props.accessibilityLabel ?? textOf(view));
  return typeof name === "string" ? own === name : name.test(own);
};

export function scriptOf(os: PhoneSystem) {
  const folder = join(process.env.PHONE_BUILD ?? "dist", "_expo/static/js", os);
  return join(folder, readdirSync(folder)[0]);
}

/**
 * Runs the phones' own script, as `expo export --no-bytecode` writes it, on a simulated phone, which draws nothing and
 * makes up the sizes of the views. This shows what breaks on phones only. `keys` are those of the build, `stores` what an
 * earlier run has left on the phone.
 */
export function openPhone(
  os: PhoneSystem,
  backend: Backend,
  keys: Partial<typeof phoneKeys> = {},
  stores: Stores = new Map(),
) {
  const errors: string[] = [];
  const timers = new Set<NodeJS.Timeout>();
  let root: View = { tag: 0, name: "", props: {}, instance: null, children: [] };
  let tell: Tell = () => {};
  let lastWindow = 0;
  const laidOut = new Set<number>();

  const global: Global = createContext({});
  const run = (script: string, filename?: string) => runInContext(script, global as object, { filename });

  const guard =
    (work: (...values: unknown[]) => unknown) =>
    (...values: unknown[]) => {
      try {
        return work(...values);
      } catch (error) {
        errors.push(String((error as Error).stack));
      }
    };
  const later = (work: (...values: unknown[]) => void, ms = 0, ...values: unknown[]) => {
    const timer = setTimeout(guard(work), ms, ...values);
    timers.add(timer);
    return timer;
  };
  const forget = (timer?: NodeJS.Timeout) => clearTimeout(timer);

  const measure = (view: View, done: (...sizes: number[]) => void) => {
    const { x, y, width, height } = sizeOf(view);
    done(x, y, width, height, x, y);
  };
  const clone = (view: View, children: View[], props?: object) => ({
    ...view,
    children: [...children],
    props: { ...view.props, ...props },
  });
  const fire = (view: View, event: string, payload: object = {}) =>
    guard(() => tell(view.instance, event, { target: view.tag, ...payload }))();

  async function callServices(address: string, { headers, ...call }: RequestInit, body?: string | Uint8Array) {
    const answer = await backend.fetch(address, {
      ...call,
      headers: Object.fromEntries(headers as []),
      body: body && Buffer.from(body as string),
    });
    return { url: address, status: answer.status, headers: [...answer.headers], text: await answer.text() };
  }

  const emit = (event: string, payload: unknown) => callable.RCTDeviceEventEmitter().emit(event, payload);

  const modules: Record<string, object> = {
    ...nativeModules(os, global, stores),
    /** What Android makes its calls with. iPhones use the `fetch` of Expo. */
    Networking: {
      addListener() {},
      removeListeners() {},
      abortRequest() {},
      async sendRequest(method: string, url: string, id: number, headers: [], data: { string?: string; uri?: string }) {
        const body = data.uri ? Buffer.from(data.uri.split(",")[1], "base64") : data.string;
        const { status, text } = await callServices(url, { method, headers }, body);
        later(() => {
          emit("didReceiveNetworkResponse", [id, status, {}, url]);
          emit("didReceiveNetworkData", [id, text]);
          emit("didCompleteNetworkResponse", [id, null]);
        });
      },
    },
    ExceptionsManager: {
      reportException: ({ message, componentStack }: { message: string; componentStack?: string }) => {
        if (!message.startsWith("console.")) errors.push(`${message}${componentStack ?? ""}`);
      },
    },
    NativeDOMCxx: {
      linkRootNode: () => root,
      measure,
      measureInWindow: measure,
      measureLayout: (view: View, _to: View, _fail: () => void, done: () => void) => measure(view, done),
      setNativeProps() {},
      getBoundingClientRect: (view: View) => Object.values(sizeOf(view)),
    },
  };

  const callable: Record<string, () => Record<string, (...values: unknown[]) => void>> = {};

  Object.assign(global, {
    setTimeout: later,
    clearTimeout: forget,
    setInterval: (work: () => void, ms: number) => {
      const timer = setInterval(guard(work), ms);
      timers.add(timer);
      return timer;
    },
    clearInterval: forget,
    requestAnimationFrame: (work: (at: number) => void) => later(() => work(performance.now()), 16),
    cancelAnimationFrame: forget,
    performance: { now: () => performance.now() },
    nativePerformanceNow: () => performance.now(),
    nativeLoggingHook() {},
    TextEncoder,
    atob,
    btoa,
    _WORKLET: false,
    // React Native then leaves promises to the engine, as on phones.
    HermesInternal: { hasPromise: () => true },
    RN$Bridgeless: true,
    RN$registerCallableModule: (name: string, load: (typeof callable)[string]) => {
      callable[name] = load;
    },
    nativeModuleProxy: new Proxy(modules, { get: (known, name: string) => known[name] ?? null }),
    nativeRuntimeScheduler: {
      unstable_scheduleCallback(_priority: number, work: (isLate: boolean) => unknown) {
        const task = { isOff: false };
        const go = (step: typeof work) =>
          later(() => {
            const next = task.isOff || step(false);
            if (typeof next === "function") go(next as typeof work);
          });
        go(work);
        return task;
      },
      unstable_cancelCallback: (task: { isOff: boolean }) => {
        task.isOff = true;
      },
      unstable_shouldYield: () => false,
      unstable_requestPaint() {},
      unstable_now: () => performance.now(),
    },
    nativeFabricUIManager: {
      unstable_DefaultEventPriority: 32,
      unstable_DiscreteEventPriority: 2,
      unstable_getCurrentEventPriority: () => 32,
      registerEventHandler: (handler: Tell) => {
        tell = handler;
      },
      createNode: (tag: number, name: string, _root: number, props: View["props"] | null, instance: unknown): View => ({
        ...nativeMark,
        tag,
        name,
        props: props ?? {},
        instance,
        children: [],
      }),
      cloneNodeWithNewChildren: (view: View) => clone(view, []),
      cloneNodeWithNewProps: (view: View, props: object) => clone(view, view.children, props),
      cloneNodeWithNewChildrenAndProps: (view: View, props: object) => clone(view, [], props),
      createChildSet: () => [],
      appendChild: (view: View, child: View) => view.children.push(child),
      appendChildToSet: (views: View[], child: View) => views.push(child),
      completeRoot(window: number, children: View[]) {
        if (window !== lastWindow) return;
        root = { ...root, children };
        for (const view of within(root)) {
          if (!view.props.onLayout || laidOut.has(view.tag)) continue;
          laidOut.add(view.tag);
          later(() => fire(view, "topLayout", { layout: sizeOf(view) }));
        }
      },
      setIsJSResponder() {},
      dispatchCommand() {},
      configureNextLayoutAnimation() {},
      measure,
    },
    callServices,
  });
  run(EXPO);
  const expo = global.expo as { modules: Record<string, object>; NativeModule: new () => object };
  for (const [name, members] of Object.entries(expoModules(keys))) {
    expo.modules[name] = Object.assign(new expo.NativeModule(), members);
  }

  const file = scriptOf(os);
  guard(() => run(readFileSync(file, "utf8"), file))();
  const openWindow = guard(() => {
    lastWindow += 1;
    callable.AppRegistry().runApplication("main", { rootTag: lastWindow, initialProps: {}, fabric: true });
  });
  openWindow();

  /** Waits for what the screen in front is to show. */
  async function find(what: string | RegExp, fits: (view: View) => boolean): Promise<View> {
    for (const end = Date.now() + LIMIT_MS; Date.now() < end; ) {
      await pause(20);
      const view = within(inFront(root)).findLast((each) => fits(each) && isCalled(each, what));
      if (view) return view;
    }
    throw new Error(`${what} is not on the screen: ${textOf(inFront(root))}\n${errors.join("\n")}`);
  }

  return {
    errors,
    stores,
    see: (text: string | RegExp) => find(text, ({ name }) => name === "RCTText"),
    async press(name: string | RegExp) {
      // The app counts quick presses as one.
      await pause(300);
      fire(await find(name, ({ props }) => props.onClick === true), "topClick");
    },
    async fill(name: string | RegExp, text: string) {
      fire(await find(name, ({ name: kind }) => kind.includes("TextInput")), "topChange", { text });
    },
    /** The page in the app is about to open an address. */
    async reach(url: string) {
      const page = await find("", ({ name }) => name === "RNCWebView");
      fire(page, "topShouldStartLoadWithRequest", { url });
    },
    /** Opens or closes the keyboard. Android tells a height without its own bars when it closes. */
    moveKeyboard(isOpen: boolean) {
      const event = `keyboard${os === "android" ? "Did" : "Will"}${isOpen ? "Show" : "Hide"}`;
      emit(event, { endCoordinates: { screenY: isOpen ? 500 : 770 } });
    },
    /** What Android does after a change of the text size: it closes the last window only when the next one is open. */
    async replaceWindow() {
      openWindow();
      await pause(20);
      guard(() => run(`RN$stopSurface(${lastWindow - 1})`))();
    },
    /** The member comes back by a link two days later. The app restarts then, which ends this run. */
    async returnByLink(url: string) {
      emit("appStateDidChange", { app_state: "background" });
      run("const { now } = Date; Date.now = () => now() + 2 * 24 * 60 * 60 * 1000;");
      emit("url", { url });
      emit("appStateDidChange", { app_state: "active" });
      await eventually(() => expect(global.hasRestarted).toBe(true));
    },
    /** The member taps a push notification. */
    tapNotification: (additionalData: object) =>
      (global.tapNotification as (event: object) => void)({ notification: { rawPayload: {}, additionalData } }),
    /** The most that a view keeps free at its lower edge. */
    spaceBelow: () => Math.max(...within(inFront(root)).map(({ props }) => Number(props.paddingBottom ?? 0))),
    close() {
      for (const timer of timers) clearTimeout(timer);
    },
  };
}
