import { StyleSheet, View } from 'react-native';
import type { RoundState } from './questionRound';
import { TimeProgressBar, timeBarHeight } from './TimeProgressBar';

/** The time for the question on screen. Its room stays when a power-up takes the clock away. */
export function AnswerTime({ round }: { round: RoundState }) {
  return (
    <View style={styles.room}>
      {!round.isFrozen && (
        <TimeProgressBar
          key={round.attempt}
          duration={30}
          isPaused={round.isPaused || round.phase !== 'answering'}
          isTimeUp={round.isTimeUp}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({ room: { height: timeBarHeight } });
