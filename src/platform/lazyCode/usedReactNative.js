/** What some packages use of React Native. Asking for the whole of it, they would load all of it in the browser. */
export {
  Animated,
  I18nManager,
  InteractionManager,
  PixelRatio,
  Platform,
  RefreshControl,
  ScrollView,
  Text,
  View,
} from 'react-native';
