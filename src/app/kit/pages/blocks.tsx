/*
 * Renders the block components one after another, some with fixed props and some driven by local
 * state. The amount, the like flag and the last action each have their own state, and the swipe
 * rows report into the last of these, which is printed below them. Several blocks appear twice,
 * with and without their optional props, so both forms can be compared. Some press handlers do
 * nothing and are there just to fill the prop.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { AccountNumberCard } from '#/ui/blocks/AccountNumberCard';
import { AmountInput } from '#/ui/blocks/AmountInput';
import { EmojiTileHeader } from '#/ui/blocks/EmojiTileHeader';
import { ImageLabelHeader } from '#/ui/blocks/ImageLabelHeader';
import { LabelledCard } from '#/ui/blocks/LabelledCard';
import { LikeButton } from '#/ui/blocks/LikeButton';
import { NumberedSteps } from '#/ui/blocks/NumberedSteps';
import { PlanBadge } from '#/ui/blocks/PlanBadge';
import { PriceSumUp } from '#/ui/blocks/PriceSumUp';
import { SectionLabel } from '#/ui/blocks/SectionLabel';
import { StatRowWithHelp } from '#/ui/blocks/StatRowWithHelp';
import { SwipeRow } from '#/ui/blocks/SwipeRow';
import { SwipeRowAction } from '#/ui/blocks/SwipeRowAction';
import { Press } from '#/ui/Press';
import { Text } from '#/ui/Text';
import { font, usePalette } from '#/ui/theme';
import { Case } from '../Case';

export default function Blocks() {
  const { neutral } = usePalette();
  // One style for the plain texts here. It is built in the component because the colour comes from
  // the palette hook.
  const text = [font(14), { color: neutral.darkGray }];
  // Kept as the typed text, and turned into a number just for the check. An empty string gives
  // 'empty' and not false, so an untouched field can be told from a wrong one: '0.5' gives false,
  // '1' gives true, and text that is no number gives false because NaN >= 1 is false.
  const [amount, setAmount] = useState('');
  // Drives the first LikeButton alone. The second one has a fixed isLiked and is disabled, so it
  // doesn't follow this flag.
  const [isLiked, setIsLiked] = useState(false);
  // Holds the last thing done to a row as a sentence, such as 'First row opened' or 'Second row
  // hidden'. Both rows write here, so a later action replaces the earlier one.
  const [done, setDone] = useState('nothing');
  // Builds the content of a swipe row as a plain function, not a component, so it adds no
  // component of its own to the tree. The white background makes the row opaque.
  const row = (name: string) => (
    <Press
      dims={false}
      onPress={() => setDone(`${name} opened`)}
      style={{
        height: 70,
        padding: 15,
        borderWidth: 1,
        borderColor: '#8886',
        backgroundColor: neutral.white,
      }}
    >
      <Text style={text}>{name}</Text>
    </Press>
  );
  // In the price below, 5_00 is the plain number 500, as the underscore just separates digits.
  return (
    <>
      <Case title="AmountInput">
        <AmountInput
          value={amount}
          onChangeText={setAmount}
          isValid={amount ? Number(amount) >= 1 : 'empty'}
          required
          monetaryUnit="PLN"
          placeholder="0.00"
        />
      </Case>
      <Case title="SwipeRow with SwipeRowAction">
        {['First row', 'Second row'].map((name) => (
          <SwipeRow
            key={name}
            action={(close) => (
              <SwipeRowAction
                rightIcon="eye-slash"
                rightLabel="Hide"
                onPress={() => {
                  // Hiding just records the text and then calls the close function that SwipeRow
                  // passed to the action. The row itself stays in the list, since the names come
                  // from a fixed array.
                  setDone(`${name} hidden`);
                  close();
                }}
              />
            )}
          >
            {row(name)}
          </SwipeRow>
        ))}
        <Text style={text}>Last: {done}</Text>
        <SwipeRowAction rightLabel="Hide" isLoading />
      </Case>
      <Case title="LikeButton">
        <View style={{ flexDirection: 'row', gap: 40, padding: 20 }}>
          <LikeButton isLiked={isLiked} onPress={() => setIsLiked(!isLiked)} />
          <LikeButton
            isLiked
            iconLike="thumb-up"
            iconUnlike="thumb-up-outline"
            iconColor="#FFBE04"
            isDisabled
          />
        </View>
      </Case>
      <Case title="AccountNumberCard">
        <AccountNumberCard accountNumber="61109010140000071219812874" />
        <AccountNumberCard accountNumber="61109010140000071219812874" label="Deposit" borderless />
      </Case>
      <Case title="PlanBadge">
        <PlanBadge label="Plan Basic" />
        <PlanBadge onPress={() => {}} />
      </Case>
      <Case title="LabelledCard">
        <LabelledCard label="Daily limit" editable>
          <Text style={text}>PLN 1000.00</Text>
        </LabelledCard>
      </Case>
      <Case title="PriceSumUp">
        <PriceSumUp price={5_00} />
      </Case>
      <Case title="SectionLabel">
        <SectionLabel label="Recommended" onPress={() => {}} />
        <SectionLabel label="Without a link" />
      </Case>
      <Case title="EmojiTileHeader">
        <EmojiTileHeader emoji="🏝️" label="Holiday together" date="2026-08-01" isActive />
        <EmojiTileHeader icon="insurance" label="Travel insurance" date="2026-08-01" />
      </Case>
      <Case title="NumberedSteps">
        <NumberedSteps
          data={[
            { icon: 'phoneShare', text: 'Share your link with friends who may like the wallet.' },
            { icon: 'cloudShare', text: 'They download the app.' },
          ]}
        />
      </Case>
      <Case title="ImageLabelHeader">
        <ImageLabelHeader imageName="envelope" label="My recommendations" />
      </Case>
      <Case title="StatRowWithHelp">
        <StatRowWithHelp
          leftCol="Clicks on your link"
          rightCol={12}
          content={<Text style={text}>All of them.</Text>}
        />
      </Case>
    </>
  );
}
