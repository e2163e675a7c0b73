import { type ReactNode, useEffect, useRef, useState } from "react";
import { Image, type ImageStyle, Platform, type StyleProp, StyleSheet, View, type ViewStyle } from "react-native";
import { AppImages } from "#/ui/theme/AppImages";
import { nameOfIcon } from "./nameOfIcon";
import { type Anchor, PopupList } from "./PopupList";
import { Touchable } from "./Touchable";

export type PopupMenuButton = {
  /** Also tells the options of one menu apart. */
  text: string;
  onPress?: () => void;
};

type Props = {
  /** Empty places are left out. */
  buttons: (PopupMenuButton | undefined | null | false)[];
  /** The text of the present choice, where the menu is a picker. */
  current?: string;
  /** What opens the menu; three dots unless given. */
  children?: ReactNode;
  disabled?: boolean;
  /** Runs in place of opening the list, for options that are not loaded yet. */
  blockPressFunction?: () => void;
  onPressTrigger?: () => void;
  /** Follows the action of any option. */
  onSelect?: () => void;
  onBackdropPress?: () => void;
  /** Leaves opening and closing to the caller. */
  opened?: boolean;
  accessibilityLabel?: string;
  triggerOuterWrapper?: StyleProp<ViewStyle>;
  triggerWrapper?: StyleProp<ViewStyle>;
  triggerTouchable?: StyleProp<ViewStyle>;
  imageStyle?: StyleProp<ImageStyle>;
};

export function OBAppPopupMenu(props: Props) {
  // Starts afresh, closed, once the options have been loaded.
  return <Menu key={props.blockPressFunction ? "blocked" : "free"} {...props} />;
}

function Menu({
  buttons,
  current,
  children,
  disabled = false,
  blockPressFunction,
  onPressTrigger,
  onSelect,
  onBackdropPress,
  opened,
  accessibilityLabel,
  triggerOuterWrapper,
  triggerWrapper,
  triggerTouchable,
  imageStyle,
}: Props) {
  const trigger = useRef<View>(null);
  const [isOpen, setIsOpen] = useState(false);
  const [presses, setPresses] = useState(0);
  const [anchor, setAnchor] = useState<Anchor>();
  const [picked, setPicked] = useState<PopupMenuButton>();
  const options = buttons.filter((button) => !!button);
  const isShown = (opened ?? isOpen) && !blockPressFunction && !picked;

  useEffect(() => {
    if (!isShown) return;
    trigger.current?.measureInWindow((x, y, width, height) => setAnchor({ x, y, width, height }));
    return () => setAnchor(undefined);
  }, [isShown]);

  function pick(button: PopupMenuButton) {
    setIsOpen(false);
    // iOS opens no modal while the list is on the screen: the action waits until it has gone.
    if (Platform.OS === "ios") setPicked(button);
    else run(button);
  }

  function run(button: PopupMenuButton) {
    setPicked(undefined);
    button.onPress?.();
    onSelect?.();
  }

  return (
    <View style={triggerOuterWrapper}>
      <Touchable
        disabled={disabled}
        onPress={() => {
          (onPressTrigger ?? blockPressFunction)?.();
          setIsOpen(true);
          setPicked(undefined);
          setPresses(presses + 1);
        }}
        accessibilityLabel={accessibilityLabel ?? (children ? undefined : nameOfIcon(AppImages.IC_MORE_DOTS))}
        aria-expanded={isShown}
        hitSlop={children ? 0 : 5}
        style={triggerTouchable}
      >
        <View ref={trigger} collapsable={false} style={[!children && styles.dotsBox, triggerWrapper]}>
          {children ?? <Image source={AppImages.IC_MORE_DOTS} style={[styles.dots, imageStyle]} />}
        </View>
      </Touchable>
      {(anchor || picked) && (
        <PopupList
          // When a dialog opens by itself, iOS takes the list away without a word. The next press has to bring a new one.
          key={presses}
          anchor={anchor}
          texts={options.map(({ text }) => text)}
          current={current}
          onPick={(index) => pick(options[index])}
          onClose={() => {
            setIsOpen(false);
            onBackdropPress?.();
          }}
          onGone={() => picked && run(picked)}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  dotsBox: { width: 35, height: 35, alignItems: "center", justifyContent: "center" },
  dots: { width: 10, height: 20, resizeMode: "contain" },
});
