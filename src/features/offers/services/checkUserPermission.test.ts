import type { SegmentationMember, UserEntity } from "#/features/account/model/UserEntity";
import { DialogUtils } from "#/ui/dialogs/DialogUtils";
import { checkUserPermission } from "./checkUserPermission";

const showDialog = jest.spyOn(DialogUtils, "showDialog").mockReturnValue();
beforeEach(() => showDialog.mockClear());

const member = (arrCodNombre: SegmentationMember[], infoSegmentacionUf = "S", isInfoSegmentationRestrained = false) =>
  ({
    configuracion: { isInfoSegmentationRestrained, segmentacionUf: { infoSegmentacionUf, arrCodNombre } },
  }) as UserEntity;
const [ana, nobody, pau] = [{ nombre: "Ana" }, { nombre: "" }, { nombre: "Pau" }];

it.each([
  ["nobody is logged in", undefined, false, undefined],
  ["the member refuses", member([], "", true), false, /no aceptaste/],
  ["the family's consent does not matter", member([ana], ""), true, undefined],
  ["nobody refusing has a name", member([nobody]), true, undefined],
  ["one of the family refuses", member([nobody, ana]), false, /porque Ana de .*, Ana deberá/],
  ["several refuse", member([ana, pau]), false, /porque Ana, Pau de/],
])("the permission to choose favourites, when %s", (_, userData, isAllowed, explanation) => {
  expect(checkUserPermission(userData, false)).toBe(isAllowed);
  expect(showDialog).not.toHaveBeenCalled();
  expect(checkUserPermission(userData)).toBe(isAllowed);
  expect(showDialog.mock.calls.map(([text]) => text)).toEqual(explanation ? [expect.stringMatching(explanation)] : []);
});
