import { Image, type ImageStyle, type StyleProp } from 'react-native';
import { unspoken } from '@/platform/access/accessible';

interface PictureProps {
  /** Of a list of pictures like `ui/pictures/pictures.ts`; each feature has its own. */
  source: number;
  style: StyleProp<ImageStyle>;
  tint?: string;
  /** `cover` fills the whole place and cuts off what stands over. */
  fit?: 'contain' | 'cover';
}

/** One of the app's own drawings; the texts around it say what it means. */
export function Picture({ source, style, tint, fit = 'contain' }: PictureProps) {
  return <Image source={source} resizeMode={fit} style={[style, { tintColor: tint }]} {...unspoken} />;
}
