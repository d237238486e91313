/*
 * Prepares shared state for the help button and then lets the buttons here change it. A press
 * writes screen props, the gesture mode or the survey origin, and the help button and two of the
 * modals stand below without props of their own. The language modal differs: local state opens and
 * closes it. The route and the campaign are set while the module loads, before the first render.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { GestureLegendModal } from '#/app/gestures/GestureLegendModal';
import { HelpButton } from '#/app/help/HelpButton';
import { campaignTypes, takeCampaigns } from '#/app/services/campaignCheck';
import { useActiveRoute } from '#/app/services/navigation';
import { toast } from '#/app/services/notices';
import { type ScreenProps, screenProps } from '#/app/services/screenProps';
import { SurveyModal } from '#/app/survey/SurveyModal';
import { PrimaryButton } from '#/ui/buttons/PrimaryButton';
import { LanguageModal } from '#/ui/language/LanguageModal';
import { Case } from '../Case';

// The help button is offered on screens only, and the page is none.
useActiveRoute.setState({ name: 'MemberHome' });
// The content is a JSON string holding an array, not an object, so its inner quotes have to stay
// valid JSON.
takeCampaigns([{ type: campaignTypes.HOME, content: '[{"id":1,"template":"<h1>Hello</h1>"}]' }]);

/**
 * A function, so each press builds a new set of objects. It doesn't name loginMode, unlike the two
 * presses that spread plain.
 */
const full = (): Partial<ScreenProps> => ({
  campaignData: {
    type: campaignTypes.HOME,
    label: '',
    navigateTo: 'HomeCampaign',
    defaultAction: () => toast('Campaign'),
  },
  // Here the handler is the value itself, while campaignData wraps its handler in an object with a
  // type and a target.
  tutorialData: () => toast('Tutorial'),
  customGlobalData: [
    { icon: 'printer', label: 'A row of the screen with a long name', onPress: () => toast('Own row') },
  ],
  unreadChats: 3,
});

/**
 * Names the same four fields as full and empties them, so what full filled is overwritten. A field
 * added there needs its empty value here too.
 */
const plain = { campaignData: null, tutorialData: null, customGlobalData: [], unreadChats: 0 };

/** The help button and its menu, the drawn shapes, the language picker and the survey. */
export default function Help() {
  const [isChoosing, setIsChoosing] = useState(false);
  // These are the setters the buttons below use to reach the shared state.
  const { setState, setGestureMode, setSurveyOrigin } = screenProps();
  return (
    <View>
      <Case title="Help menu">
        <View style={{ gap: 8 }}>
          <PrimaryButton label="With all rows" onPress={() => setState(full())} />
          <PrimaryButton
            label="After a social login"
            onPress={() => setState({ ...plain, loginMode: 'social' })}
          />
          <PrimaryButton label="Plain" onPress={() => setState({ ...plain, loginMode: 'sms' })} />
        </View>
      </Case>
      <Case title="Shapes">
        <PrimaryButton label="Gestures" onPress={() => setGestureMode(true)} />
      </Case>
      <Case title="Language">
        <PrimaryButton label="Languages" onPress={() => setIsChoosing(true)} />
      </Case>
      <Case title="Survey">
        <PrimaryButton label="Survey" onPress={() => setSurveyOrigin('transfer_any')} />
      </Case>
      <View style={{ height: 200 }}>
        <HelpButton />
      </View>
      <GestureLegendModal />
      <SurveyModal />
      <LanguageModal show={isChoosing} hide={() => setIsChoosing(false)} />
    </View>
  );
}
