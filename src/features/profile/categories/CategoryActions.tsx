/*
 * Shows a small box with two actions for a category and, for deleting, a question after it. A
 * press on a link hands its action to useChosen and closes the box; the hook's onHidden is what
 * Floating calls in turn. Renaming goes to the parent, while deleting first opens ConfirmModal
 * here, and only its confirmation reaches onDelete.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useText } from '#/i18n';
import { LinkButton } from '#/ui/buttons/LinkButton';
import { Floating } from '#/ui/layer/Floating';
import { useChosen } from '#/ui/layer/useChosen';
import { ConfirmModal } from '#/ui/sheets/ConfirmModal';
import { Text } from '#/ui/Text';
import { font, usePalette } from '#/ui/theme';

/** Offers to rename or to delete a category. It asks before deleting, once the offer has gone. */
export function CategoryActions({
  name,
  isVisible,
  onClose,
  onRename,
  onDelete,
}: {
  name: string;
  isVisible: boolean;
  /**
   * Called for a dismissal and also for a choice, there before the action itself. As onRename and
   * onDelete get no arguments, the parent must still know the category after this call.
   */
  onClose: () => void;
  onRename: () => void;
  onDelete: () => void;
}) {
  const t = useText();
  const { neutral, primary, other } = usePalette();
  const { choose, onHidden } = useChosen(isVisible);
  // Apart from isVisible on purpose of the order: the question opens when the parent has already
  // set isVisible to false. The parent must therefore keep this component mounted after onClose,
  // or the question is lost.
  const [isAsking, setIsAsking] = useState(false);
  // Makes the handler of a link. It doesn't run the action, but leaves it with useChosen before
  // the closing begins.
  const closeFor = (action: () => void) => () => {
    choose(action);
    onClose();
  };
  // The question stands beside the box, not inside it, so it doesn't go away with the box.
  return (
    <>
      <Floating isVisible={isVisible} onRequestClose={onClose} onHidden={onHidden} label={name}>
        <View style={[styles.box, { backgroundColor: neutral.white }]}>
          <Text role="heading" numberOfLines={2} style={[font(18, 'semiBold'), { color: neutral.darkGray }]}>
            {name}
          </Text>
          <LinkButton
            icon="edit"
            iconColor={primary.main}
            label={t('edit_the_name')}
            onPress={closeFor(onRename)}
            style={styles.link}
          />
          <LinkButton
            icon="times"
            iconColor={other.pink}
            label={t('delete')}
            onPress={closeFor(() => setIsAsking(true))}
            style={styles.link}
          />
        </View>
      </Floating>
      <ConfirmModal
        isVisible={isAsking}
        setIsVisible={setIsAsking}
        content={t('are_you_sure_you_want_to_delete_item')}
        onConfirmLabel={t('yes')}
        onCancelLabel={t('no')}
        onConfirm={onDelete}
      />
    </>
  );
}

const styles = StyleSheet.create({
  box: { gap: 8, padding: 24, borderRadius: 16 },
  link: { alignSelf: 'stretch' },
});
