import type { ReactNode } from 'react';
import { Text, View } from 'react-native';
import { t } from '@/i18n/i18n';
import { serif } from '@/platform/device/serif';
import { size } from '@/ui/look/device';
import { themedStyles, useTheme } from '@/ui/look/theme';
import { Icon } from '@/ui/pictures/Icon';
import { Tap } from '@/ui/press/Tap';
import { kinds } from '@/ui/text/kinds';
import { Heading } from '@/ui/text/texts';
import type { ReadingSettings } from './ReadingSettingsService';

const modes = [
  { key: 'light', icon: 'sunny', label: 'readingSettings.lightMode' },
  { key: 'dark', icon: 'moon', label: 'readingSettings.darkMode' },
] as const;

const textSizes = [14, 16, 18, 20, 22];

interface ReadingSettingsContentProps {
  settings: ReadingSettings;
  onModeChange: (mode: 'light' | 'dark') => void;
  onSizeChange: (size: number) => void;
}

export function ReadingSettingsContent({
  settings,
  onModeChange,
  onSizeChange,
}: ReadingSettingsContentProps) {
  const s = styles(useTheme());
  return (
    <View style={s.content}>
      <Heading style={s.title}>{t('readingSettings.title')}</Heading>
      <Heading small style={s.heading}>
        {t('readingSettings.backgroundColor')}
      </Heading>
      <BackgroundModeSelector currentMode={settings.backgroundMode} onModeChange={onModeChange} />
      <Heading small style={s.heading}>
        {t('readingSettings.textSize')}
      </Heading>
      <TextSizeSelector currentSize={settings.textSize} onSizeChange={onSizeChange} />
    </View>
  );
}

interface TileProps {
  isSelected: boolean;
  label: string;
  hint: string;
  onPress: () => void;
  children: (color: string) => ReactNode;
}

function Tile({ isSelected, children, ...props }: TileProps) {
  const theme = useTheme();
  const s = styles(theme);
  return (
    <Tap {...props} selected={isSelected} style={[s.tile, isSelected && s.selected]}>
      {children(isSelected ? theme.onAccent : theme.text)}
    </Tap>
  );
}

interface BackgroundModeSelectorProps {
  currentMode: ReadingSettings['backgroundMode'];
  onModeChange: (mode: 'light' | 'dark') => void;
}

function BackgroundModeSelector({ currentMode, onModeChange }: BackgroundModeSelectorProps) {
  const s = styles(useTheme());
  return (
    <View style={s.row}>
      {modes.map(({ key, icon, label }) => (
        <Tile
          key={key}
          isSelected={key === currentMode}
          label={t(label)}
          hint={t('readingSettings.accessibility.selectModeHint')}
          onPress={() => onModeChange(key)}
        >
          {(color) => (
            <View style={s.mode}>
              <Icon name={icon} size={size({ phone: 24, tablet: 28 })} color={color} />
              <Text style={[s.modeLabel, { color }]}>{t(label)}</Text>
            </View>
          )}
        </Tile>
      ))}
    </View>
  );
}

interface TextSizeSelectorProps {
  currentSize: number;
  onSizeChange: (size: number) => void;
}

function TextSizeSelector({ currentSize, onSizeChange }: TextSizeSelectorProps) {
  const s = styles(useTheme());
  return (
    <View style={s.row}>
      {textSizes.map((textSize) => (
        <Tile
          key={textSize}
          isSelected={textSize === currentSize}
          label={t('readingSettings.accessibility.textSizeOption', { size: textSize })}
          hint={t('readingSettings.accessibility.selectTextSizeHint', { size: textSize })}
          onPress={() => onSizeChange(textSize)}
        >
          {(color) => (
            <View style={s.letter}>
              <Text
                allowFontScaling={false}
                style={{ fontFamily: serif, fontSize: textSize, fontWeight: '600', color }}
              >
                A
              </Text>
            </View>
          )}
        </Tile>
      ))}
    </View>
  );
}

const styles = themedStyles(({ isDark, accent, border }) => ({
  content: { paddingBottom: 8 },
  title: { textAlign: 'center' },
  heading: { marginTop: 24, marginBottom: 12 },
  row: { flexDirection: 'row', gap: 12 },
  tile: {
    flex: 1,
    borderWidth: 1,
    borderRadius: 12,
    borderColor: border,
    backgroundColor: isDark ? 'rgba(255, 255, 255, 0.1)' : 'rgba(0, 0, 0, 0.05)',
  },
  selected: { borderColor: accent, backgroundColor: accent },
  mode: { alignItems: 'center', gap: 8, paddingVertical: 16 },
  modeLabel: { fontSize: kinds.note.fontSize, fontWeight: '600' },
  letter: { width: '100%', aspectRatio: 1, alignItems: 'center', justifyContent: 'center' },
}));
