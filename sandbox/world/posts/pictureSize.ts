/** The sides of a PNG or JPEG in pixels; nothing for other files. */
export const pictureSize = (body: Uint8Array): { width: number; height: number } | undefined => {
  const bytes = new DataView(body.buffer, body.byteOffset, body.byteLength);
  if (body.length > 24 && bytes.getUint32(0) === 0x89504e47)
    return { width: bytes.getUint32(16), height: bytes.getUint32(20) };
  if (body.length < 4 || bytes.getUint16(0) !== 0xffd8) return undefined;
  // From one part to the next, up to the frame.
  for (let at = 2; at + 9 < body.length; at += 2 + bytes.getUint16(at + 2)) {
    const kind = bytes.getUint8(at + 1);
    const isFrame = kind >= 0xc0 && kind <= 0xcf && ![0xc4, 0xc8, 0xcc].includes(kind);
    if (isFrame) return { width: bytes.getUint16(at + 7), height: bytes.getUint16(at + 5) };
  }
  return undefined;
};
