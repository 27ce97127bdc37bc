import type { ReactNode } from 'react';
import { Pressable, StyleSheet } from 'react-native';
import { size } from '@/ui/look/device';
import { Page } from '@/ui/page/Page';

interface SummaryPageProps {
  title: string;
  onClose: () => void;
  /** A tap anywhere cuts the present step short. */
  onTap?: () => void;
  /** The present step. */
  children?: ReactNode;
}

/** The frame of a summary: its steps stand in the middle, one after the other. */
export function SummaryPage({ title, onClose, onTap, children }: SummaryPageProps) {
  return (
    <Page title={title} onGoBack={onClose} scrolls={false} width="full">
      <Pressable onPress={onTap} accessible={false} focusable={false} style={styles.stage}>
        {children}
      </Pressable>
    </Page>
  );
}

const styles = StyleSheet.create({
  stage: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: size({ phone: 20, tablet: 40 }),
  },
});
