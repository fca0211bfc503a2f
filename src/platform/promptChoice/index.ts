import { Alert } from 'react-native';
import type { PromptChoice } from './types';

/** Android's dialog has room for three buttons, so it shows one answer after the other. */
export const promptChoice = ((question, answers) =>
  new Promise((resolve) => {
    const show = (index: number): void => {
      const next = { text: '换一个', onPress: () => show((index + 1) % answers.length) };
      Alert.alert(question, answers[index], [
        { text: '取消', style: 'cancel', onPress: () => resolve(undefined) },
        ...(answers.length > 1 ? [next] : []),
        { text: '确定', onPress: () => resolve(index) },
      ]);
    };
    show(0);
  })) satisfies PromptChoice;
