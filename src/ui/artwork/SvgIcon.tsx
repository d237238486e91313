import { useEffect, useReducer } from 'react';
import { type ColorValue, type DimensionValue, type StyleProp, View, type ViewStyle } from 'react-native';
import { PathIcon } from './PathIcon';
import { loadTable, type Table, tables } from './tables';

/** Names that we know. */
export type IconName =
  | 'zelvoraLogo'
  | keyof typeof import('./drawings').drawings
  | keyof typeof import('./illustrations').illustrations;

/** Servers may send other names, which leave the box empty. */
export type AnyIconName = IconName | (string & {});

const ILLUSTRATIONS = ['currencyCalculation', 'idDoc', 'identifyId', 'passport', 'sumUp', 'verifyActive'];

function tableOf(name: string | undefined): keyof typeof tables {
  if (name === 'zelvoraLogo') return 'first';
  return name && ILLUSTRATIONS.includes(name) ? 'illustrations' : 'drawings';
}

function useTable(name: keyof typeof tables): Table | undefined {
  const [, redraw] = useReducer((count: number) => count + 1, 0);
  const table = tables[name];
  useEffect(() => {
    // Offline the box stays empty, and the next picture asks again.
    if (!table) void loadTable(name).then(redraw, () => {});
  }, [name, table]);
  return table;
}

/** The picture with that name in a square box. It says nothing to screen readers: what it stands in is named. */
export function SvgIcon({
  name,
  size,
  height,
  color,
  style,
}: {
  name?: AnyIconName;
  size?: DimensionValue;
  /** Some callers give it in place of `size`. */
  height?: DimensionValue;
  color?: ColorValue;
  style?: StyleProp<ViewStyle>;
}) {
  const table = useTable(tableOf(name));
  const Drawing = table && name && Object.hasOwn(table, name) ? table[name] : undefined;
  const isUnknown = table && !Drawing;
  useEffect(() => {
    if (isUnknown) console.log(`Brak SVG o nazwie ${name}`);
  }, [isUnknown, name]);
  return (
    <View aria-hidden style={[{ width: size ?? height, aspectRatio: 1 }, style]}>
      {typeof Drawing === 'string' ? (
        <PathIcon path={Drawing} width="100%" height="100%" color={color} />
      ) : (
        Drawing && <Drawing width="100%" height="100%" color={color} />
      )}
    </View>
  );
}
