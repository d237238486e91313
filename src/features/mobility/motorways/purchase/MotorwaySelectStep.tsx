/*
 * Loads the motorways and has the user choose one, or chooses it alone when a renewed trip names
 * one. Both ways go through `choose`, which writes to the parent's plan and then moves on with
 * `next`.
 */
import { useCallback } from 'react';
import { useOpening } from '#/app/services/useOpening';
import { useText } from '#/i18n';
import { SelectableList } from '#/ui/forms/SelectableList';
import { ListIndicator } from '#/ui/ListIndicator';
import { Loaded } from '#/ui/Loaded';
import { fetchMotorways, type Motorway, useTollClient } from '../requests';
import type { StepProps } from './trip';

type Props = StepProps & {
  /** The name of the motorway to choose without asking. */
  renewed?: string;
  next: () => void;
};

export function MotorwaySelectStep(props: Props) {
  const client = useTollClient();
  const load = useCallback(() => fetchMotorways(client), [client]);
  return (
    <Loaded load={load} waiting={<ListIndicator />}>
      {(motorways) => <Motorways {...props} motorways={motorways} />}
    </Loaded>
  );
}

function Motorways({ motorways, plan, onChange, renewed, next }: Props & { motorways: Motorway[] }) {
  const t = useText();
  const choose = ({ name }: Motorway) => {
    // Junctions belong to one road, so a new choice drops both ends; otherwise the plan could pair
    // a motorway with another's junctions.
    onChange({ motorway: name, entry: undefined, exit: undefined });
    next();
  };
  useOpening(() => {
    // With no name, or one the service no longer lists, nothing matches and the list waits for a
    // press.
    const again = motorways.find(({ name }) => name === renewed);
    if (again) choose(again);
  });
  return (
    <SelectableList
      data={motorways.map((motorway) => ({ ...motorway, iconName: 'etoll', subText: motorway.section }))}
      currentSelect={plan.motorway}
      listEmptyText={t('the_service_is_temporarily_unavailable')}
      onPress={choose}
    />
  );
}
