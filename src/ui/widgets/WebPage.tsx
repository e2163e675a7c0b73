import { useState } from "react";
import { ActivityIndicator, StyleSheet } from "react-native";
import { AppWebView, type AppWebViewProps } from "#/platform/AppWebView";
import { AppColors } from "../theme/AppColors";

/** A page of the web with a spinner over it until it has loaded. What is there already can be read and pressed. */
export function WebPage(props: Omit<AppWebViewProps, "onLoadEnd" | "onLoadProgress">) {
  const [isLoading, setIsLoading] = useState(true);
  return (
    <>
      <AppWebView
        {...props}
        onLoadEnd={() => setIsLoading(false)}
        // Where the page turns out to be a file, Android saves that, and tells the end of the load in this way only.
        onLoadProgress={({ nativeEvent }) => nativeEvent.progress === 1 && setIsLoading(false)}
      />
      {isLoading && <ActivityIndicator size="large" color={AppColors.ORANGE_F8951D} style={styles.spinner} />}
    </>
  );
}

const styles = StyleSheet.create({
  spinner: { ...StyleSheet.absoluteFill, pointerEvents: "none" },
});
