import type { AddressForm } from "../../components/address/useAddressForm";
import type { UserEntity } from "../../model/UserEntity";
import type { useContactForm } from "./useContactForm";

type Texts = Record<string, string | undefined>;

/**
 * Puts the values into the record. Gives the same object if nothing has changed; a missing text equals an empty one.
 */
function lay<Fields extends object>(record: Fields, values: Texts & Partial<Fields>): Fields {
  const changes = Object.entries(values).filter(([name, value]) => (value ?? "") !== ((record as Texts)[name] ?? ""));
  return changes.length ? { ...record, ...Object.fromEntries(changes) } : record;
}

/** The member with the values of the forms. Gives the same object if nothing has changed. */
export function buildUserUpdateRequest(
  held: UserEntity,
  { tlfFijo, tlfMobil, email }: Pick<ReturnType<typeof useContactForm>, "tlfFijo" | "tlfMobil" | "email">,
  address: AddressForm,
): UserEntity {
  const { datosPersonales } = held;
  const contacto = lay(datosPersonales.contacto, { telefono: tlfFijo, movil: tlfMobil, email });
  const direccion = lay(datosPersonales.direccion, {
    codigoPostal: address.codigoPostal,
    domicilio: address.nombreVia,
    patio: address.numeroCalle,
    escalera: address.escalera,
    piso: address.piso,
    puerta: address.puerta,
    provincia: address.provincia?.name,
    poblacion: address.poblacion?.name,
    codigoMunicipio: address.poblacion?.id,
    tipoVia: address.tipoVia?.tipo_via || datosPersonales.direccion.tipoVia,
  });
  const isChanged = contacto !== datosPersonales.contacto || direccion !== datosPersonales.direccion;
  return isChanged ? { ...held, datosPersonales: { ...datosPersonales, contacto, direccion } } : held;
}
