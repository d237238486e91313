/*
 * Offers the redeem addresses as a sideways strip of tiles, closed by a tile that adds a new one.
 * The caller owns the addresses and the selection; a tap on a tile or its buttons is reported
 * upwards, and the strip changes when new props come back. Deleting is the exception to the direct
 * path, as it first goes through a question that this component keeps in its state.
 */
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useText } from '#/i18n';
import { Glyph } from '#/ui/artwork/Glyph';
import { SectionLabel } from '#/ui/blocks/SectionLabel';
import { useCard } from '#/ui/cards/useCard';
import { useFrameSize } from '#/ui/PhoneFrame';
import { Press } from '#/ui/Press';
import { ConfirmModal } from '#/ui/sheets/ConfirmModal';
import { Text } from '#/ui/Text';
import { font, usePalette } from '#/ui/theme';
import type { RedeemAddress } from '../requests';

export function RedeemAddressPicker({
  data,
  activeAddress,
  onAddressSelect,
  onEditAddress,
  onDeleteAddress,
  onAddAddress,
}: {
  data: RedeemAddress[];
  /**
   * Compared by id, so a newly loaded copy of the same address still counts as selected. Without
   * it no tile is marked.
   */
  activeAddress?: RedeemAddress;
  onAddressSelect: (address: RedeemAddress) => void;
  onEditAddress: (address: RedeemAddress) => void;
  onDeleteAddress: (id: RedeemAddress['id']) => void;
  onAddAddress: () => void;
}) {
  const t = useText();
  const card = useCard();
  const { neutral, primary } = usePalette();
  // The add tile is at least a square of a third of the frame: 130 by 130 at a width of 390.
  const side = useFrameSize().width / 3;
  // The id says which address the question is about. Closing changes isOpen and keeps the id, so
  // onConfirm finds it whether the modal closes before or after that call.
  const [question, setQuestion] = useState<{ id: RedeemAddress['id']; isOpen: boolean }>({
    id: '',
    isOpen: false,
  });
  return (
    <View>
      <SectionLabel label="Wybierz adres realizacji bonu: *" />
      <ScrollView horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={styles.strip}>
        {data.map((item) => (
          <RedeemAddressTile
            key={item.id}
            item={item}
            isActive={item.id === activeAddress?.id}
            onSelect={() => onAddressSelect(item)}
            onEdit={() => onEditAddress(item)}
            onDelete={() => setQuestion({ id: item.id, isOpen: true })}
          />
        ))}
        <Press onPress={onAddAddress} style={[card, styles.add, { width: side, minHeight: side }]}>
          <Glyph name="plus" size={50} color={primary.main} />
          <Text style={[font(12), { color: neutral.darkGray, textAlign: 'center' }]}>Dodaj nowy adres</Text>
        </Press>
      </ScrollView>
      <ConfirmModal
        isVisible={question.isOpen}
        setIsVisible={(isOpen) => setQuestion({ ...question, isOpen })}
        label={t('attention')}
        content={t('are_you_sure_to_delete_address')}
        onConfirmLabel={t('delete')}
        onCancelLabel={t('cancel')}
        onConfirm={() => onDeleteAddress(question.id)}
      />
    </View>
  );
}

/**
 * An address of type 'firm' can be selected but has no edit or delete button.
 */
function RedeemAddressTile({
  item,
  isActive,
  onSelect,
  onEdit,
  onDelete,
}: {
  item: RedeemAddress;
  isActive: boolean;
  onSelect: () => void;
  onEdit: () => void;
  onDelete: () => void;
}) {
  const t = useText();
  const card = useCard();
  const { neutral, primary } = usePalette();
  // At a width of 360 a tile takes 200, which leaves the next one partly in view as a hint that
  // the strip scrolls.
  const { width } = useFrameSize();
  // Missing parts are dropped before joining, so no stray spaces remain: "Polna", "5" and no
  // apartment give "Polna 5". The order matters, as the first line is set in semi-bold, and a
  // missing name leaves its place empty instead of moving the rest up.
  const lines = [
    item.name,
    [item.address, item.house_number, item.apartment_number].filter(Boolean).join(' '),
    [item.zip_code, item.city].filter(Boolean).join(' '),
    item.mobile_phone,
  ];
  return (
    <View style={[card, styles.tile, { width: width / 1.8 }, isActive && { borderColor: primary.main }]}>
      <Press role="radio" aria-checked={isActive} onPress={onSelect} style={styles.lines}>
        {lines.map((line, index) => (
          <Text
            key={index}
            numberOfLines={1}
            style={[font(13, index ? 'regular' : 'semiBold'), { color: neutral.darkGray }]}
          >
            {line}
          </Text>
        ))}
      </Press>
      {item.type !== 'firm' && (
        <View style={styles.actions}>
          <Press
            aria-label={[t('edit'), item.name].filter(Boolean).join(': ')}
            onPress={onEdit}
            style={styles.action}
          >
            <Glyph name="edit" size={22} color={primary.main} />
          </Press>
          <Press
            aria-label={[t('delete'), item.name].filter(Boolean).join(': ')}
            onPress={onDelete}
            style={styles.action}
          >
            <Glyph name="trash-alt" size={22} color={primary.secondary} />
          </Press>
        </View>
      )}
    </View>
  );
}

/**
 * The tile has its border at all times and selection just recolours it, so nothing shifts when
 * another address is chosen.
 */
const styles = StyleSheet.create({
  strip: { gap: 10 },
  add: { alignItems: 'center', justifyContent: 'center' },
  tile: { flexDirection: 'row', borderWidth: 2 },
  lines: { flex: 1, justifyContent: 'center', padding: 10 },
  actions: { justifyContent: 'space-evenly' },
  action: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
});
