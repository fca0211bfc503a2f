const SECOND = 1000;

/** Cameras tell a code that is in sight many times a second. */
export const onceASecond = (tell: (code: string) => void): ((code: string) => void) => {
  let last = { code: '', at: 0 };
  return (code) => {
    const now = Date.now();
    if (code === last.code && now - last.at < SECOND) return;
    last = { code, at: now };
    tell(code);
  };
};
