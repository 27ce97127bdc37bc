import type { ImageStyle, StyleProp } from 'react-native';

export interface RemoteImageProps {
  uri: string;
  style: StyleProp<ImageStyle>;
  priority?: 'normal' | 'high';
  fit?: 'cover' | 'contain';
  tint?: string;
}
