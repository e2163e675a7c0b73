/** Nothing covers the page while it loads. */
export const keepLaunchScreen = () => {};
export const hideLaunchScreen = () => {};
