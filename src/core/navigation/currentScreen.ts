let currentScreen = "";

/** The route in front, modals included. */
export const getCurrentScreen = () => currentScreen;

export const setCurrentScreen = (name: string) => {
  currentScreen = name;
};
