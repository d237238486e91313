/*
 * Demo page for the sliders and progress rings. Each demo keeps its own state, so moving one
 * doesn't redraw the others. The sliders report their position through setters, and a line of text
 * below repeats it, counted from one while the state counts from zero.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { TextAction } from '#/ui/buttons/TextAction';
import { FormTextInput } from '#/ui/forms/FormTextInput';
import { Press } from '#/ui/Press';
import { CircularProgress } from '#/ui/sliders/CircularProgress';
import { Slider } from '#/ui/sliders/Slider';
import { StepSlider } from '#/ui/sliders/StepSlider';
import { Text } from '#/ui/Text';
import { font, usePalette } from '#/ui/theme';
import { Case } from '../Case';

/**
 * Calls usePalette, so it is a hook itself and must be called at the top of a component, not in a
 * handler or a loop.
 */
const useTextStyle = () => [font(14), { color: usePalette().neutral.darkGray }];

/**
 * Built once, outside the component, so the slider gets the same array on each drawing. The eight
 * colours give the indexes 0 to 7, and the labels Slide 1 to Slide 8.
 */
const SLIDES = ['teal', 'tomato', 'goldenrod', 'slateblue', 'seagreen', 'sienna', 'navy', 'crimson'].map(
  (color, index) => ({
    content: (
      <View style={{ flexGrow: 1, padding: 15, borderRadius: 10, backgroundColor: color }}>
        <Text style={[font(16), { color: '#fff' }]}>Slide {index + 1}</Text>
      </View>
    ),
  }),
);

/**
 * The index passes both ways: the slider reports it through setActiveIndex, and the link below
 * sets it from outside. That link stores 7, the last index, which reads as "Shown: 8".
 */
function Slides() {
  const text = useTextStyle();
  const [slide, setSlide] = useState(0);
  const [isSwiping, setIsSwiping] = useState(false);
  return (
    <>
      <Slider
        padding={16}
        sliderPadding={10}
        style={{ height: 130 }}
        activeIndex={slide}
        setActiveIndex={setSlide}
        setSliderSwiping={setIsSwiping}
        data={SLIDES}
      />
      <Text style={[text, { marginTop: 30 }]}>
        Shown: {slide + 1}, {isSwiping ? 'moving' : 'at rest'}
      </Text>
      <TextAction label="To the last" onPress={() => setSlide(SLIDES.length - 1)} />
    </>
  );
}

/**
 * Shows a form in four steps, whose validity is passed in separately from their content. The keys
 * isStep1Valid to isStep4Valid count from one, while the step in state counts from zero. The third
 * is always false, to show a step that doesn't pass.
 */
function Steps() {
  const text = useTextStyle();
  // Kept above the steps, as it is used in three places: the field, the check of the first step
  // and the summary. "A" is too short to pass, "An" is enough.
  const [name, setName] = useState('');
  const [step, setStep] = useState(0);
  return (
    <>
      <View style={{ height: 430, marginHorizontal: -16 }}>
        <StepSlider
          sliderDotsBorderRadius={0}
          setCurrentSlide={setStep}
          stepsValidation={{
            isStep1Valid: name.length > 1,
            isStep2Valid: true,
            isStep3Valid: false,
            isStep4Valid: true,
          }}
          onNextPressLabel="Next"
          onSubmitPressLabel="Send"
          sliderData={[
            {
              label: 'Who are you?',
              content: (
                <>
                  <FormTextInput label="Name" value={name} onChangeText={setName} required />
                  <Text style={text}>{'A long step can be scrolled. '.repeat(40)}</Text>
                  <Text style={text}>Its end</Text>
                </>
              ),
            },
            {
              label: 'Which one?',
              // Content may also be a function. It is given next, so that a press inside the step
              // can move on without the slider's own button.
              content: (next) => (
                <Press onPress={next} style={{ padding: 15 }}>
                  <Text style={text}>This one, and on</Text>
                </Press>
              ),
            },
            { label: 'Something is wrong here', content: <FormTextInput label="Street" value="" /> },
            { label: 'Summary', content: <Text style={text}>{name}</Text> },
          ]}
        />
      </View>
      <Text style={text}>Step {step + 1}</Text>
    </>
  );
}

/**
 * The first ring changes when pressed, and the other two stand still at the ends of the range, 0
 * and 100.
 */
function Rings() {
  // Each press adds 20 and wraps at 120, so that 100 is still shown: 40, 60, 80, 100, 0, 20 and 40
  // again.
  const [part, setPart] = useState(40);
  return (
    <View style={{ flexDirection: 'row', flexWrap: 'wrap', gap: 20 }}>
      <Press aria-label="More" onPress={() => setPart((part + 20) % 120)}>
        <CircularProgress percentage={part} radius={75} animationType="timing" />
      </Press>
      <CircularProgress percentage={0} radius={50} backgroundStrokeWidth={20} />
      <CircularProgress percentage={100} radius={40} backgroundStrokeOpacity={0} showDot={false} />
    </View>
  );
}

export default function Sliders() {
  return (
    <>
      <Case title="Slider">
        <Slides />
      </Case>
      <Case title="StepSlider">
        <Steps />
      </Case>
      <Case title="CircularProgress">
        <Rings />
      </Case>
    </>
  );
}
