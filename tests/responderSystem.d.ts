declare module 'react-native-web/dist/modules/useResponderEvents/ResponderSystem' {
  /** Forgets every finger and mouse. */
  export const terminateResponder: () => void;
}
