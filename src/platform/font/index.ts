import { loadAsync } from 'expo-font';
import type { LoadFont } from './types';

export const loadFont = ((name, file) => loadAsync({ [name]: file })) satisfies LoadFont;
