import { navigate } from "#/core/navigation/navigationRef";
import { findNotificationAction } from "./findNotificationAction";

jest.mock("#/core/navigation/navigationRef");

const notification = { id: 1, title: "", message: "", sentDate: "" };

it.each([
  ["an unread voucher", { type: "voucher", read: false }, ["MisChequesScreen", { openAppRating: true }]],
  ["a voucher read before", { type: "voucher", read: true }, ["MisChequesScreen", undefined]],
  ["the favourites", { type: "favourite", read: false }, ["MyOffersTabStack", { screen: "MisFavoritosScreen" }]],
])("leads from %s to its screen", (_, fields, route) => {
  findNotificationAction({ ...notification, ...fields }, () => {})?.();
  expect(navigate).toHaveBeenLastCalledWith(...route);
});

it("leads nowhere without a target", () => {
  const close = () => {};
  const find = (type?: string) => findNotificationAction({ ...notification, type, read: true }, close);
  expect([find("txt"), find("tolproduct"), find("unknown"), find()]).toEqual([close, undefined, undefined, undefined]);
});
