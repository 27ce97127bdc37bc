import { Image, type ImageStyle, type StyleProp } from 'react-native';
import { unspoken } from '@/platform/accessible';
import { pictures } from './pictures';

interface PictureProps {
  name: keyof typeof pictures;
  style: StyleProp<ImageStyle>;
  tint?: string;
}

/** One of the app's own drawings; the texts around it say what it means. */
export function Picture({ name, style, tint }: PictureProps) {
  return (
    <Image source={pictures[name]} resizeMode="contain" style={[style, { tintColor: tint }]} {...unspoken} />
  );
}
