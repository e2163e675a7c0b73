/** Nothing covers the page while it loads. */
export const hideLaunchScreen = () => {};
