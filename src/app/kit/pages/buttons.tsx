/*
 * Lays out the button components in their variants and wires them to one shared counter, printed
 * at the top. A press on any button that reacts raises the number, so a disabled or busy one can
 * be checked by seeing that the number stays put. The handler is passed to the disabled and busy
 * buttons too, which leaves it to the buttons to hold the press back.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { ButtonNext } from '#/ui/buttons/ButtonNext';
import { FloatingActionButton } from '#/ui/buttons/FloatingActionButton';
import { LinkButton } from '#/ui/buttons/LinkButton';
import { MenuButton } from '#/ui/buttons/MenuButton';
import { PrimaryButton } from '#/ui/buttons/PrimaryButton';
import { RoundIconButton } from '#/ui/buttons/RoundIconButton';
import { Text } from '#/ui/Text';
import { font, usePalette } from '#/ui/theme';
import { Case } from '../Case';

export default function Buttons() {
  const palette = usePalette();
  // Counts presses for the whole page, not for each button, and starts again at 0 on a remount.
  const [presses, setPresses] = useState(0);
  // The updater form adds to the newest count, so two presses handled before a render give 2 and
  // not 1.
  const press = () => setPresses((count) => count + 1);
  // Made once per render and handed to the MenuButton with help as its content. It is an element,
  // not a function, so it exists whether or not the help is shown.
  const help = <Text style={[font(14), { color: palette.neutral.darkGray }]}>What this row is for.</Text>;
  // The floating buttons at the end come from one array of icon names. The cast to 'plus' is for
  // the type checker alone, since the array holds plain strings; at run time each button gets its
  // own name, which is its key and its aria-label too. Index 3, 'question', is both disabled and
  // shown with its indicator. Each button sits in a box 60 high, which keeps room for it in the
  // column.
  return (
    <>
      <Text style={[font(14), { color: palette.neutral.darkGray }]}>Presses: {presses}</Text>
      <Case title="ButtonNext: inverted, standard, own colour, disabled, busy">
        <ButtonNext inverted label="Send money" onPress={press} />
        <ButtonNext label="Cancel" onPress={press} />
        <ButtonNext inverted bgColor="#C2185B" label="Take the loan" onPress={press} />
        <ButtonNext inverted disabled label="Send money" onPress={press} />
        <ButtonNext inverted isLoading label="Send money" onPress={press} />
        <ButtonNext inverted label="Bestätigungsschreiben herunterladen und verschicken" onPress={press} />
      </Case>
      <Case title="PrimaryButton: inverted, standard, disabled, busy">
        <View style={{ gap: 10 }}>
          <PrimaryButton inverted label="Filter" onPress={press} />
          <PrimaryButton label="Clear filters" onPress={press} />
          <PrimaryButton disabled label="Filter" onPress={press} />
          <PrimaryButton disabled indicator label="Filter" onPress={press} />
        </View>
      </Case>
      <Case title="LinkButton">
        <LinkButton label="Send the code again" onPress={press} />
        <LinkButton icon="redo" label="Send the code again" onPress={press} />
      </Case>
      <Case title="RoundIconButton">
        <View style={{ flexDirection: 'row', gap: 12 }}>
          <RoundIconButton aria-label="Profile" svgName="user" onPress={press} />
          <RoundIconButton aria-label="Budget" svgName="budget" onPress={press} />
          <RoundIconButton aria-label="Later" iconName="arrowup" onPress={press} />
          <RoundIconButton aria-label="Settings" iconName="setting" onPress={press} />
          <RoundIconButton aria-label="Settings" disabled iconName="setting" onPress={press} />
        </View>
      </Case>
      <Case title="MenuButton: standard, primary, inactive, with help">
        <MenuButton label="Documents" onPress={press} />
        <MenuButton isPrimary iconName="cardAdd" label="Add a card" onPress={press} />
        <MenuButton isActive={false} iconName="cardBlock" label="Block the card" onPress={press} />
        <MenuButton iconName="limits" label="Change the limits" content={help} onPress={press} />
      </Case>
      <Case title="FloatingActionButton">
        {['plus', 'check', 'ellipsis1', 'question'].map((icon, index) => (
          <View key={icon} style={{ height: 60 }}>
            <FloatingActionButton
              aria-label={icon}
              icon={icon as 'plus'}
              iconSize={25}
              onPress={press}
              disabled={index === 3}
              indicator={index === 3}
              style={{ bottom: 5 }}
            />
          </View>
        ))}
      </Case>
    </>
  );
}
