import { StyleSheet, View } from 'react-native';
import { unspoken } from '@/platform/access/accessible';
import { Seat } from './Seat';
import { columnsFor, user } from './seats';

interface FieldProps {
  /** Who sits where. */
  seats: readonly number[];
  /** Of the whole field. */
  side: number;
  /** How many of them are there. */
  count: number;
  /** Whoever isn't there has not come yet, or has fallen. */
  isFilling?: boolean;
  isUserOut?: boolean;
}

/** Everybody who plays, side by side: the fewer they are, the larger they stand there. */
export function Field({ seats, side, count, isFilling = false, isUserOut = false }: FieldProps) {
  const columns = columnsFor(seats.length);
  const seatSide = Math.floor(side / columns);
  // Without the user one more of the others is left.
  const lastOther = isUserOut ? count : count - 1;
  const gone = isFilling ? 'empty' : 'fallen';
  return (
    <View style={[styles.field, { width: seatSide * columns }]} {...unspoken}>
      {seats.map((player) => {
        const isThere = player === user ? !isUserOut && count > 0 : player <= lastOther;
        return <Seat key={player} player={player} side={seatSide} look={isThere ? 'taken' : gone} />;
      })}
    </View>
  );
}

const styles = StyleSheet.create({
  field: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center' },
});
