import { render, screen } from "@testing-library/react-native";
import { StyleSheet, Text } from "react-native";
import { BaseCard } from "./BaseCard";
import { OBCard } from "./OBCard";

it.each([
  ["padding", OBCard, { padding: 0 }, [0, 0, 0, 0]],
  ["paddingHorizontal", OBCard, { paddingHorizontal: 5 }, [28, 5, 15, 5]],
  ["padding and one side", BaseCard, { padding: 8, paddingTop: 2 }, [2, 8, 8, 8]],
])("a card keeps its content as far from its sides as its caller says by %s", (_, Card, style, expected) => {
  render(
    <Card style={style}>
      <Text>Leche</Text>
    </Card>,
  );
  const look = StyleSheet.flatten(screen.getByText("Leche").parent?.parent?.props.style);
  expect([look.paddingTop, look.paddingRight, look.paddingBottom, look.paddingLeft]).toEqual(expected);
});
