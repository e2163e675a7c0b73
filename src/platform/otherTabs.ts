/** Only browsers show the app more than once at a time. */
export const tellOtherTabs = () => {};
export const onOtherTab = (_listener: () => void) => {};
export const oneTabAtATime = <Result>(_name: string, work: () => Promise<Result>) => work();
