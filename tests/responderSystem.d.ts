declare module 'react-native-web/dist/modules/useResponderEvents/ResponderSystem' {
  export const attachListeners: () => void;
  /** Forgets every finger and mouse. */
  export const terminateResponder: () => void;
}
