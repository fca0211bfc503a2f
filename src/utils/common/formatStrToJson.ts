/** The parsed JSON text; an empty record when it is invalid. */
export const formatStrToJson = <Value extends object = Record<string, unknown>>(
  text?: string | null,
): Partial<Value> => {
  try {
    return (JSON.parse(text ?? '') as Partial<Value> | null) ?? {};
  } catch (error) {
    console.log('JSON 解析失败', String(error));
    return {};
  }
};
