/** The text of the QR code in a picture. Fails where there is none. */
export const decode = async (path: string): Promise<string> => {
  const { decodeQrCode } = await import('@/platform/qrcode');
  return decodeQrCode(path);
};
