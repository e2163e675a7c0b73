import { createMMKV } from "react-native-mmkv";

const store = createMMKV({ id: "plain" });

export const getItem = async (key: string) => store.getString(key) ?? null;

export const setItem = async (key: string, text: string) => store.set(key, text);

export const removeItem = async (key: string) => {
  store.remove(key);
};

export const getAllKeys = async () => store.getAllKeys();
