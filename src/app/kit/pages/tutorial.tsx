/*
 * Demo of the guided tour and of the tutorial dialog. One tour object links the parts: Walkthrough
 * receives it, and the button in the last step starts it. The dialog relies on a campaign that is
 * put in place when the module loads.
 */
import { View } from 'react-native';
import { campaignTypes, takeCampaigns } from '#/app/services/campaignCheck';
import { PrimaryButton } from '#/ui/buttons/PrimaryButton';
import { RoundIconButton } from '#/ui/buttons/RoundIconButton';
import { TutorialModalPartial } from '#/ui/tutorial/TutorialModalPartial';
import { useWalkthrough, Walkthrough, WalkthroughStep } from '#/ui/tutorial/Walkthrough';
import { Case } from '../Case';

// Runs before the first drawing, so the dialog finds its campaign at once. The content is a list
// written as JSON text, not an object. The type must match the one given to TutorialModalPartial
// below.
takeCampaigns([{ type: campaignTypes.PARKING, content: '[{"id":1,"template":"<h1>Hello</h1>"}]' }]);

export default function Tutorial() {
  // The steps carry their own order, 1 to 3. A gap 500 high sets the third well below the others,
  // so the tour has a distance to cover.
  const tour = useWalkthrough();
  return (
    <Walkthrough tour={tour}>
      <Case title="Walkthrough of three steps">
        <View style={{ flexDirection: 'row', justifyContent: 'space-between' }}>
          <WalkthroughStep name="notifications" order={1} text="Notifications. Tap to check what's new.">
            <RoundIconButton aria-label="Notifications" svgName="notificationBell" />
          </WalkthroughStep>
          <WalkthroughStep
            name="profile"
            order={2}
            text="Profile. Tap to see your details and change your settings."
          >
            <RoundIconButton aria-label="Profile" svgName="user" />
          </WalkthroughStep>
        </View>
        <View style={{ height: 500 }} />
        <WalkthroughStep name="start" order={3} text="Here you can see all this again.">
          <PrimaryButton label="Start" onPress={tour.start} />
        </WalkthroughStep>
      </Case>
      <Case title="TutorialModalPartial">
        <View style={{ height: 60 }}>
          <TutorialModalPartial enabled type={campaignTypes.PARKING} />
        </View>
      </Case>
    </Walkthrough>
  );
}
