import { useCallback } from 'react';
import { useOpening } from '#/app/services/useOpening';
import { useText } from '#/i18n';
import { SelectableList } from '#/ui/forms/SelectableList';
import { StepData } from '../../driving/StepData';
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
  return <StepData load={load}>{(motorways) => <Motorways {...props} motorways={motorways} />}</StepData>;
}

function Motorways({ motorways, plan, onChange, renewed, next }: Props & { motorways: Motorway[] }) {
  const t = useText();
  const choose = ({ name }: Motorway) => {
    onChange({ motorway: name, entry: undefined, exit: undefined });
    next();
  };
  useOpening(() => {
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
