import { useRef } from 'react';
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { useText } from '#/i18n';
import { Press } from '#/ui/Press';
import { font, usePalette } from '#/ui/theme';

const ROW = 44;
const HEIGHT = 5 * ROW;

/** Hours and minutes of a 24-hour clock, in two lists. */
export function TimeColumns({
  value,
  minimum,
  maximum,
  onChange,
}: {
  value: Date;
  minimum?: Date;
  maximum?: Date;
  onChange: (value: Date) => void;
}) {
  const t = useText();
  const { neutral } = usePalette();
  const at = (hours: number, minutes: number, seconds = 0) => {
    const moment = new Date(value);
    moment.setHours(hours, minutes, seconds, 0);
    return moment;
  };
  const isAllowed = (from: Date, to: Date) => !(minimum && to < minimum) && !(maximum && from > maximum);
  const hour = value.getHours();
  return (
    <View style={styles.columns}>
      <Column
        label={t('more__hour')}
        count={24}
        chosen={hour}
        isAllowed={(hours) => isAllowed(at(hours, 0), at(hours, 59, 59))}
        onPick={(hours) => onChange(at(hours, value.getMinutes()))}
      />
      <Text style={[font(24, 'medium'), { color: neutral.darkGray }]}>:</Text>
      <Column
        label={t('more__minute')}
        count={60}
        chosen={value.getMinutes()}
        isAllowed={(minutes) => isAllowed(at(hour, minutes), at(hour, minutes, 59))}
        onPick={(minutes) => onChange(at(hour, minutes))}
      />
    </View>
  );
}

function Column({
  label,
  count,
  chosen,
  isAllowed,
  onPick,
}: {
  label: string;
  count: number;
  chosen: number;
  isAllowed: (number: number) => boolean;
  onPick: (number: number) => void;
}) {
  const { neutral, primary } = usePalette();
  const list = useRef<ScrollView>(null);
  return (
    <ScrollView
      ref={list}
      role="group"
      aria-label={label}
      showsVerticalScrollIndicator={false}
      style={styles.column}
      onLayout={() => list.current?.scrollTo({ y: (chosen - 2) * ROW, animated: false })}
    >
      {Array.from({ length: count }, (_, number) => {
        const isOn = number === chosen;
        const isOff = !isAllowed(number);
        return (
          <Press
            key={number}
            aria-label={`${label} ${number}`}
            aria-selected={isOn}
            disabled={isOff}
            onPress={() => onPick(number)}
            style={[styles.row, isOn && { backgroundColor: primary.main }]}
          >
            <Text
              style={[
                font(18, isOn ? 'semiBold' : 'regular'),
                { color: isOn ? '#000' : neutral.darkGray, opacity: isOff ? 0.35 : 1 },
              ]}
            >
              {String(number).padStart(2, '0')}
            </Text>
          </Press>
        );
      })}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  columns: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 12, height: HEIGHT },
  column: { flexGrow: 0, width: 90, height: HEIGHT },
  row: { height: ROW, borderRadius: 22, alignItems: 'center', justifyContent: 'center' },
});
