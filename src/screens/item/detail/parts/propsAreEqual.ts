const isEqual = (one: unknown, other: unknown): boolean =>
  one === other || (typeof one === 'object' && JSON.stringify(one) === JSON.stringify(other));

/**
 * For `memo`: the block draws again only when something that it shows has changed. A stored record is a new object
 * with every read, so objects are compared by their content, and of the property `record` only the named fields.
 */
export const propsAreEqual =
  <Props extends object, Name extends keyof Props>(
    record?: Name,
    fields: readonly (keyof NonNullable<Props[Name]> & string)[] = [],
  ) =>
  (one: Props, other: Props): boolean => {
    const names = Object.keys({ ...one, ...other }) as (keyof Props)[];
    return names.every((name) =>
      name === record
        ? fields.every((field) => isEqual(one[record]?.[field], other[record]?.[field]))
        : isEqual(one[name], other[name]),
    );
  };
