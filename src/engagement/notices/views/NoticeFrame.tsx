import type { ReactNode } from 'react';
import { Animated, ScrollView, type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { t } from '@/i18n/i18n';
import { useClosePage } from '@/navigation/useClosePage';
import { useLeaveGuard } from '@/navigation/useLeaveGuard';
import { size } from '@/ui/look/device';
import { useTheme } from '@/ui/look/theme';
import { headerSizes, headerSquare, useHeaderLook } from '@/ui/page/headerLook';
import { Page } from '@/ui/page/Page';
import { Icon } from '@/ui/pictures/Icon';
import { Tap } from '@/ui/press/Tap';

interface NoticeFrameProps {
  closeStyle?: Animated.WithAnimatedValue<StyleProp<ViewStyle>>;
  foot?: ReactNode;
  children: ReactNode;
}

/** What all notices share: only their buttons lead out, so that none is closed by a stray swipe. */
export function NoticeFrame({ closeStyle, foot, children }: NoticeFrameProps) {
  const { text } = useTheme();
  const { button } = useHeaderLook({});
  const close = useClosePage();
  const { exit } = useLeaveGuard(() => {});
  return (
    <Page scrolls={false} width="full" foot={foot}>
      <Animated.View style={[styles.bar, closeStyle]}>
        <Tap
          onPress={() => exit(close)}
          style={[headerSquare, button]}
          label={t('common.close')}
          hint={t('common.accessibility.closeHint')}
        >
          <Icon name="close" size={headerSizes.icon} color={text} />
        </Tap>
      </Animated.View>
      {/* The arrow keys scroll only what can have the focus. */}
      <ScrollView tabIndex={0} contentContainerStyle={styles.content} showsVerticalScrollIndicator={false}>
        {children}
      </ScrollView>
    </Page>
  );
}

const styles = StyleSheet.create({
  bar: {
    height: headerSizes.row,
    flexDirection: 'row',
    alignItems: 'center',
    paddingHorizontal: size({ phone: 20, tablet: 24 }),
  },
  content: {
    flexGrow: 1,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 24,
    paddingBottom: 20,
  },
});
