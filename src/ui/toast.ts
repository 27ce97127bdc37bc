import Toast from 'react-native-toast-message';
import { announce } from '@/platform/announce';

interface ToastTexts {
  title: string;
  description: string;
}

/** A message at the bottom of the screen, also spoken. */
export function showToast(type: 'error' | 'success', { title, description }: ToastTexts) {
  Toast.show({
    type,
    text1: title,
    text2: description,
    position: 'bottom',
    bottomOffset: 60,
    visibilityTime: 5000,
  });
  announce(`${title}. ${description}`);
}
