import { memo, use, useEffect } from 'react';
import { type RouteTo, useNavigation } from '#/app/services/navigation';
import { useScreenProps } from '#/app/services/screenProps';
import { useText } from '#/i18n';
import { SwipeRow } from '#/ui/blocks/SwipeRow';
import { SwipeRowAction } from '#/ui/blocks/SwipeRowAction';
import { descriptionOf, ShownOperation, ShownOperationRow } from './OperationRow';
import type { UserOperation } from './userOperation';
import { toggleVisibility } from './visibility';

interface Props {
  /** Changes the rows of the list at once. */
  change: (update: (row: UserOperation) => UserOperation | undefined) => void;
  /** The preview's name in the stack of the list. */
  navigateTo: RouteTo<'PreviewOperationScreen'>;
  /** Slides aside for a moment, to show that it can. */
  showPreview?: boolean;
}

/** An operation in the user's own lists: slid aside, it can be hidden or shown again. */
export const HideableOperation = ({ item, ...props }: Props & { item: UserOperation }) => (
  <ShownOperation value={item}>
    <SlidingRow {...props} />
  </ShownOperation>
);

const SlidingRow = memo(function SlidingRow({ change, navigateTo, showPreview }: Props) {
  const { navigate } = useNavigation();
  return (
    <SwipeRow showPreview={showPreview} action={(close) => <HideAction change={change} close={close} />}>
      <ShownOperationRow navigate={navigate} navigateTo={navigateTo} />
    </SwipeRow>
  );
});

function HideAction({ change, close }: Pick<Props, 'change'> & { close: () => void }) {
  const t = useText();
  const item = use(ShownOperation);
  const isShowingHidden = useScreenProps((props) => props.showHiddenOperations);
  // An open row that gets another operation closes.
  useEffect(() => close, [close, item.operationUuid]);
  return (
    <SwipeRowAction
      rightIcon={item.hidden ? 'eye' : 'eye-slash'}
      rightLabel={t(item.hidden ? 'show' : 'hide')}
      description={descriptionOf(item)}
      onPress={() => {
        change(toggleVisibility(item, isShowingHidden));
        close();
      }}
    />
  );
}
