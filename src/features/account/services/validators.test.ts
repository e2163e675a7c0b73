import { RemoteConfig } from "#/core/remote-config/RemoteConfig";
import { emailValidator, removeCerosFromIdentification, userIdentificationValidation } from "./validators";

const useGeneration = (isNew: boolean) => {
  RemoteConfig.env = isNew;
};

describe("the identification", () => {
  it.each([
    ["", false, "Campo obligatorio"],
    ["123", false, "DNI o Nº Socio incorrecto"],
    ["1234", false, ""],
    ["", true, "Campo obligatorio"],
    ["12345678z", true, ""],
    ["x1234567l", true, ""],
    ["Empar@Example.com", true, ""],
    ["123456789Z", true, "DNI/NIE o e-mail incorrecto"],
    ["A1234567L", true, "DNI/NIE o e-mail incorrecto"],
  ])("%p on the new service (%p): %p", (text, isNew, error) => {
    useGeneration(isNew);
    expect(userIdentificationValidation(text)).toBe(error);
  });

  it.each([
    ["00012345Z", "12345Z"],
    ["X0012345L", "X12345L"],
    ["12345678z", ""],
    ["12345678901Z", ""],
    ["empar@example.com", "empar@example.com"],
  ])("%p is sent as %p", (text, sent) => {
    useGeneration(true);
    expect(removeCerosFromIdentification(text)).toBe(sent);
    useGeneration(false);
    expect(removeCerosFromIdentification(text)).toBe(text);
  });
});

it.each([
  ["", "Campo obligatorio"],
  ["empar.ferrandis+club@correo.example.com", ""],
  ["empar@example", "Debes introducir un email válido"],
  ["empar@e.com", "Debes introducir un email válido"],
  ["empar@example.com ", "Debes introducir un email válido"],
])("the e-mail %p: %p", (text, error) => {
  expect(emailValidator(text)).toBe(error);
});
