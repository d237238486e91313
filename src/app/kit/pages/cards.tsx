/*
 * Shows the card components, the list indicator and the loading overlay with fixed sample data.
 * There is no local state: the one callback here raises a toast, and the rest is set by props.
 * Components with optional props are shown with and without them, so their layouts can be
 * compared.
 */
import { View } from 'react-native';
import { toast } from '#/app/services/notices';
import { DismissibleInfoCard } from '#/ui/cards/DismissibleInfoCard';
import { ImageHeader } from '#/ui/cards/ImageHeader';
import { InfoCard } from '#/ui/cards/InfoCard';
import { InfoSumUp } from '#/ui/cards/InfoSumUp';
import { PointsBox } from '#/ui/cards/PointsBox';
import { ListIndicator } from '#/ui/ListIndicator';
import { LoadingOverlay } from '#/ui/LoadingOverlay';
import { usePalette } from '#/ui/theme';
import { Case } from '../Case';

/**
 * The encoding matters for the colours: a bare # in a data URI starts the fragment, so the drawing
 * would be cut off at the first fill. encodeURIComponent turns it into %23. The viewBox gives the
 * drawing a 90 by 60 ratio with no fixed size.
 */
const picture = `data:image/svg+xml,${encodeURIComponent(
  '<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 90 60"><rect width="90" height="60" rx="6" fill="#6979F8"/><circle cx="45" cy="30" r="16" fill="#FFCB44"/></svg>',
)}`;

export default function Cards() {
  // Needed for the status colour in InfoSumUp, which is passed with the data and so has to come
  // from the palette here.
  const { other } = usePalette();
  // The text pieces of DismissibleInfoCard carry their own spaces where they meet, so trimming
  // them would run the words together; the piece with onPress is the one that reacts. In InfoSumUp
  // the second info entry has no description on purpose of showing a lone label. ListIndicator is
  // used first with no props and then with show set to false, next to a text or a list of blocks.
  return (
    <>
      <Case title="InfoCard">
        <InfoCard>
          Never give your PIN to anybody. We don't ask for it by phone, in messages or on other pages.
        </InfoCard>
      </Case>
      <Case title="DismissibleInfoCard">
        <DismissibleInfoCard
          data={[
            { text: 'Only verified users can pay out money. ' },
            { text: 'Verify your account', onPress: () => toast('Verify') },
            { text: ' to go on.' },
          ]}
        />
      </Case>
      <Case title="PointsBox: with and without a badge">
        <PointsBox
          point="1"
          label="Before you travel"
          data={['Buy the ticket in the app.', 'Show it to the inspector.']}
          style={{ marginTop: 20 }}
        />
        <PointsBox data={['One point alone has no line.']} style={{ marginTop: 20 }} />
      </Case>
      <Case title="ImageHeader: with and without a picture">
        <ImageHeader
          imageUrl={picture}
          label="Gift card of the bookshop"
          descriptionData={['Valid for 12 months', 'From PLN 20 to PLN 500']}
        />
        <ImageHeader label="Nothing to see" descriptionData={['No picture']} />
      </Case>
      <Case title="InfoSumUp">
        <InfoSumUp
          label="Card details"
          infoData={[{ label: 'Name on the card', description: 'Anna Nowak' }, { label: 'Virtual card' }]}
          sumUpData={[
            { label: 'Status', description: 'active', statusColor: other.green },
            { label: 'Monthly fee', description: '4.99 PLN' },
            { label: 'Pierwszy dzień okresu rozliczeniowego', description: '1 January 2030' },
          ]}
        />
      </Case>
      <Case title="ListIndicator: loading, a text, blocks">
        <ListIndicator />
        <ListIndicator show={false} text="You have no cards yet" />
        <ListIndicator
          show={false}
          componentData={[
            { label: 'No history', description: 'Your operations will appear here.' },
            { description: 'Make your first transfer to see how it works.' },
          ]}
        />
      </Case>
      <Case title="LoadingOverlay">
        <View style={{ height: 160 }}>
          <LoadingOverlay text="We are checking your documents" />
        </View>
      </Case>
    </>
  );
}
