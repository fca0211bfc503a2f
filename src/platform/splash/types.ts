/** The picture that the phone shows while the app starts. */
export interface Splash {
  keepVisible: () => void;
  hide: () => void;
}
