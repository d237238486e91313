/*
 * Lets the user add, rename and delete their own spending categories on one page. The list is
 * loaded first and handed to the page, which keeps a single form for both adding and renaming: a
 * category in `renamed` makes it a renaming. Pressing a row opens its actions, renaming copies
 * that row into the form, and a save that succeeds empties the form again. The rows are drawn from
 * the `categories` prop alone; neither a save nor a removal edits them here.
 */
import { useRef, useState } from 'react';
import { type ScrollView, StyleSheet, View } from 'react-native';
import { formOf } from '#/app/services/forms';
import { useNavigation } from '#/app/services/navigation';
import { tellEnd } from '#/app/services/notices';
import { useWork } from '#/app/services/useWork';
import { FormElementCategory, useCategoryTexts } from '#/features/home';
import { useText } from '#/i18n';
import { AnimationLayout } from '#/ui/AnimationLayout';
import { ButtonNext } from '#/ui/buttons/ButtonNext';
import { FormPage } from '#/ui/forms/FormPage';
import { FormTextInput } from '#/ui/forms/FormTextInput';
import { Loaded } from '#/ui/Loaded';
import { isMotionReduced } from '#/ui/motion';
import { Text } from '#/ui/Text';
import { font, usePalette } from '#/ui/theme';
import { CategoryActions } from './CategoryActions';
import { loadCategories, removeCategory, saveCategory, type UserCategory } from './requests';
import { UserCategoryRow } from './UserCategoryRow';

interface Form {
  group: string;
  name: string;
  /** Absent: a new one is added. */
  renamed?: UserCategory;
  /**
   * Set by a save that met the same name in the same group. Both fields build the form anew
   * without it, so the next change takes the error away.
   */
  isDuplicate?: boolean;
}

const EMPTY: Form = { group: '', name: '' };

async function load(): Promise<UserCategory[] | undefined> {
  const categories = await loadCategories();
  // Called before the list is returned, and so before it is drawn. A failed load gives undefined
  // and animates nothing.
  if (categories) AnimationLayout.easeInEaseOut();
  return categories;
}

/** The user's own categories of spending. */
export default function UserOperationCategoryScreen() {
  return <Loaded load={load}>{(categories) => <Categories categories={categories} />}</Loaded>;
}

function Categories({ categories }: { categories: UserCategory[] }) {
  const t = useText();
  const texts = useCategoryTexts();
  const navigation = useNavigation();
  const { neutral } = usePalette();
  const page = useRef<ScrollView>(null);
  const [form, setForm] = useState(EMPTY);
  // Only grows, so each reset gives the fields a key they haven't had before.
  const [resets, setResets] = useState(0);
  const [isSaving, run] = useWork();
  // Kept apart from `areActionsShown`: closing only lowers that flag, so the actions stay mounted
  // with the name of the row picked last.
  const [picked, setPicked] = useState<UserCategory>();
  const [areActionsShown, setAreActionsShown] = useState(false);
  const { group, name, renamed, isDuplicate } = form;
  // A name of spaces alone counts as missing.
  const isComplete = group !== '' && name.trim() !== '';

  const reset = () => {
    setForm(EMPTY);
    setResets((count) => count + 1);
  };

  const save = async () => {
    // The keyboard's submit key calls this too, and the button's `disabled` doesn't hold that
    // back.
    if (!isComplete) return;
    // The same name may stand in two groups. When renaming, the category itself is in the list as
    // well, so saving it unchanged also ends here and sends nothing.
    if (categories.some((one) => one.group === group && one.name === name))
      return setForm({ ...form, isDuplicate: true });
    // The next one may follow at once: an emptied form needs no guard against late presses.
    await run(async () => {
      const outcome = await saveCategory(formOf(navigation.state.key), group, name, renamed);
      // On any other outcome the form stays as typed, ready for another try.
      if (outcome.kind === 'done') reset();
      else tellEnd(outcome, navigation.isFocused());
    });
  };

  // The pressed row may be far down the page while the form is at its top, hence the scrolling.
  // The whole form is replaced, so a half-typed category gives way to the picked one.
  const startRenaming = (category: UserCategory) => {
    page.current?.scrollTo({ y: 0, animated: !isMotionReduced() });
    setForm({ group: category.group, name: category.name, renamed: category });
  };

  // The form may hold the very category that is being deleted, so it is emptied first; otherwise a
  // later save would try to rename what is gone.
  const remove = (category: UserCategory) => {
    reset();
    void removeCategory(category);
  };

  const pick = (category: UserCategory) => {
    setPicked(category);
    setAreActionsShown(true);
  };

  return (
    <FormPage ref={page} contentContainerStyle={styles.page}>
      {/* Made anew, emptied fields look untouched again, not wrong. */}
      <View key={resets}>
        <FormElementCategory
          required
          display="groups"
          label={t('group')}
          value={group && texts.group(group)}
          isValid={group ? true : 'empty'}
          onSelect={(next) => setForm({ group: next, name, renamed })}
        />
        <FormTextInput
          required
          label={t('category')}
          maxLength={250}
          value={name}
          onChangeText={(next) => setForm({ group, name: next, renamed })}
          isValid={name ? !isDuplicate : 'empty'}
          error={t('category_exists')}
          onSubmitEditing={save}
        />
      </View>
      <View style={styles.buttons}>
        <ButtonNext
          inverted
          label={t(renamed ? 'save' : 'add')}
          disabled={!isComplete}
          isLoading={isSaving}
          onPress={save}
          isHalf
        />
        <ButtonNext label={t('erase')} disabled={!group && !name} onPress={reset} isHalf />
      </View>
      {categories.length > 0 && (
        <Text role="heading" aria-level={2} style={[styles.heading, { color: neutral.darkGray }]}>
          {t('categories')}
        </Text>
      )}
      {categories.map((category) => (
        <UserCategoryRow key={category.uuid} item={category} onPress={pick} />
      ))}
      {picked && (
        <CategoryActions
          name={picked.name}
          isVisible={areActionsShown}
          onClose={() => setAreActionsShown(false)}
          onRename={() => startRenaming(picked)}
          onDelete={() => remove(picked)}
        />
      )}
    </FormPage>
  );
}

const styles = StyleSheet.create({
  page: { paddingTop: 15 },
  buttons: { flexDirection: 'row', gap: 10 },
  heading: { ...font(16, 'medium'), marginTop: 15, marginBottom: 5 },
});
