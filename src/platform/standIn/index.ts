import { Alert } from 'react-native';
import type { AskPerson } from './types';

/** Android's dialog has room for three buttons, so it offers one answer after the other. */
export const askPerson = ((question, answers) =>
  new Promise((resolve) => {
    const offer = (index: number): void => {
      const next = { text: '换一个', onPress: () => offer((index + 1) % answers.length) };
      Alert.alert(question, answers[index], [
        { text: '取消', style: 'cancel', onPress: () => resolve(undefined) },
        ...(answers.length > 1 ? [next] : []),
        { text: '确定', onPress: () => resolve(index) },
      ]);
    };
    offer(0);
  })) satisfies AskPerson;
