/** The fields whose value has changed, in their order. */
export const changedFields = <Fields extends object>(before: Fields, now: Fields) =>
  Object.fromEntries(
    Object.entries(now).filter(([name, value]) => value !== before[name as keyof Fields]),
  ) as Partial<Fields>;
