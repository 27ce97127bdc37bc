import { useLayoutEffect, useRef, useState } from 'react';
import { StyleSheet, Text, type TextProps } from 'react-native';

const smallest = 0.5;
const usualSize = 14;

/** One line whose type shrinks, down to half its size, until the whole text shows. */
export function FittedText({ style, ...props }: TextProps) {
  const line = useRef<Text>(null);
  const [scale, setScale] = useState(1);
  const { fontSize = usualSize, lineHeight } = StyleSheet.flatten(style) ?? {};

  // After every drawing: the text, its style or the room for it may have changed.
  useLayoutEffect(() => {
    const element = line.current as unknown as HTMLElement | null;
    if (!element || element.clientWidth === 0) return;
    const fitting = (scale * element.clientWidth) / element.scrollWidth;
    const next = Math.max(smallest, Math.floor(fitting * 50) / 50);
    if (element.scrollWidth > element.clientWidth && next < scale) setScale(next);
  });

  return (
    <Text
      // A new text starts at its full size.
      key={typeof props.children === 'string' ? props.children : undefined}
      ref={line}
      numberOfLines={1}
      {...props}
      style={[style, { fontSize: fontSize * scale, lineHeight: lineHeight && lineHeight * scale }]}
    />
  );
}
