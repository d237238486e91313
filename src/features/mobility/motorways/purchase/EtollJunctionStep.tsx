/*
 * Loads the junctions of the plan's motorway and has the user choose where the ride enters and
 * leaves it. The chosen ends live in the parent's plan and go up through `onChange`; only the end
 * being asked for and the picker's visibility are kept here. Once both ends are known, by presses
 * or by names from a renewed trip, `next` moves on.
 */
import { useCallback, useState } from 'react';
import { View } from 'react-native';
import { useOpening } from '#/app/services/useOpening';
import { recordAction } from '#/app/services/userActions';
import { useText } from '#/i18n';
import { SelectableBar } from '#/ui/forms/SelectableList';
import { ListIndicator } from '#/ui/ListIndicator';
import { Loaded } from '#/ui/Loaded';
import { fetchJunctions, type Junction, useTollClient } from '../requests';
import { ENDS, type End, JunctionPickerModal } from './JunctionPickerModal';
import type { StepProps } from './trip';

type Props = StepProps & {
  /** The names of the entry and the exit to choose without asking. */
  renewed: [string?, string?];
  next: () => void;
};

export function EtollJunctionStep(props: Props) {
  const client = useTollClient();
  const { motorway = '' } = props.plan;
  const load = useCallback(() => fetchJunctions(client, motorway), [client, motorway]);
  // Without a motorway there is nothing to ask junctions for. The hooks above still run on every
  // render, as React requires, so this return has to stay below them.
  if (!motorway) return null;
  return (
    <Loaded load={load} waiting={<ListIndicator />}>
      {(junctions) => <Ends {...props} junctions={junctions} />}
    </Loaded>
  );
}

function Ends({ junctions, plan, onChange, renewed, next }: Props & { junctions: Junction[] }) {
  const t = useText();
  const [end, setEnd] = useState<End>('entry');
  const [isPicking, setIsPicking] = useState(false);

  const ask = (wanted: End) => {
    setEnd(wanted);
    setIsPicking(true);
  };
  const keep = (picked: End, junction: Junction) => {
    recordAction('ETOLL', ENDS[picked].action);
    onChange({ [picked]: junction });
  };
  const select = (junction: Junction) => {
    keep(end, junction);
    // `plan` is still the one from the last render, without the junction just kept, so the test
    // looks at the opposite end. Entry picked with no exit yet: the picker opens again for the
    // exit. Exit picked first: the window just stays closed.
    if (plan[end === 'entry' ? 'exit' : 'entry']) next();
    else if (end === 'entry') ask('exit');
  };

  useOpening(() => {
    // Both names must match a loaded junction. If one is missing or unknown, neither is kept and
    // the user picks by hand.
    const [entry, exit] = renewed.map((wanted) => junctions.find(({ name }) => name === wanted));
    if (!entry || !exit) return;
    keep('entry', entry);
    keep('exit', exit);
    next();
  });

  return (
    <View>
      {(['entry', 'exit'] as const).map((one) => (
        <SelectableBar
          key={one}
          iconName={ENDS[one].icon}
          label={[t(ENDS[one].label), plan[one]?.name].filter(Boolean).join(' - ')}
          onPress={() => ask(one)}
        />
      ))}
      <JunctionPickerModal
        isVisible={isPicking}
        setIsVisible={setIsPicking}
        end={end}
        junctionData={junctions.filter(({ name }) => name !== plan.entry?.name && name !== plan.exit?.name)}
        onSelect={select}
      />
    </View>
  );
}
