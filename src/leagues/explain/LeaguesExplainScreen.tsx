import { StyleSheet, View } from 'react-native';
import { t } from '@/i18n/i18n';
import { size } from '@/ui/look/device';
import { Page } from '@/ui/page/Page';
import { Body } from '@/ui/text/texts';
import { leaguesData } from '../leaguesData';
import { AccordionItem } from './AccordionItem';
import { LeagueCard } from './LeagueCard';

const questions = ['q1', 'q2', 'q3', 'q4', 'q5', 'q6'] as const;

/** Questions and answers about the leagues, and all tiers at a glance. */
export const LeaguesExplainScreen = () => (
  <Page title={t('leaguesExplain.title')}>
    {questions.map((id) => (
      <AccordionItem
        key={id}
        title={t(`leaguesExplain.${id}.question`)}
        accessibilityHint={t('leaguesExplain.accessibility.accordionHint')}
      >
        <Body>{t(`leaguesExplain.${id}.answer`)}</Body>
      </AccordionItem>
    ))}
    <AccordionItem
      title={t('leaguesExplain.listTitle')}
      accessibilityHint={t('leaguesExplain.accessibility.leagueListHint')}
    >
      <View style={styles.tiers}>
        {leaguesData.map((league) => (
          <LeagueCard key={league.id} league={league} />
        ))}
      </View>
    </AccordionItem>
  </Page>
);

const styles = StyleSheet.create({
  tiers: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'space-between',
    rowGap: size({ phone: 8, tablet: 12 }),
  },
});
