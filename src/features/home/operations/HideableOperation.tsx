import { memo } from 'react';
import { type RouteTo, useNavigation } from '#/app/services/navigation';
import { useScreenProps } from '#/app/services/screenProps';
import { useText } from '#/i18n';
import { SwipeRow } from '#/ui/blocks/SwipeRow';
import { SwipeRowAction } from '#/ui/blocks/SwipeRowAction';
import { descriptionOf, OperationRow } from './OperationRow';
import type { UserOperation } from './userOperation';
import { toggleVisibility } from './visibility';

/** An operation in the user's own lists: slid aside, it can be hidden or shown again. */
export const HideableOperation = memo(function HideableOperation({
  item,
  change,
  navigateTo,
  showPreview,
}: {
  item: UserOperation;
  /** Changes the rows of the list at once. */
  change: (update: (row: UserOperation) => UserOperation | undefined) => void;
  /** The preview's name in the stack of the list. */
  navigateTo: RouteTo<'PreviewOperationScreen'>;
  /** Slides aside for a moment, to show that it can. */
  showPreview?: boolean;
}) {
  const t = useText();
  const { navigate } = useNavigation();
  const isShowingHidden = useScreenProps((props) => props.showHiddenOperations);
  return (
    <SwipeRow
      showPreview={showPreview}
      record={item.operationUuid}
      action={(close) => (
        <SwipeRowAction
          rightIcon={item.hidden ? 'eye' : 'eye-slash'}
          rightLabel={t(item.hidden ? 'show' : 'hide')}
          description={descriptionOf(item)}
          onPress={() => {
            change(toggleVisibility(item, isShowingHidden));
            close();
          }}
        />
      )}
    >
      <OperationRow item={item} navigate={navigate} navigateTo={navigateTo} />
    </SwipeRow>
  );
});
