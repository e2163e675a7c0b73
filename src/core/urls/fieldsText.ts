/** "name=value" for each field that has a value, joined by "&": the form of a query and of a form's body. */
export const fieldsText = (
  fields: object,
  encode = (_name: string, value: unknown) => encodeURIComponent(String(value)),
) =>
  Object.entries(fields)
    .filter(([, value]) => value !== undefined && value !== null)
    .map(([name, value]) => `${name}=${encode(name, value)}`)
    .join("&");
