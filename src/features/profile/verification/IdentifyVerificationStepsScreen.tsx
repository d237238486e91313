/*
 * Runs the verification wizard from loaded personal data to the upload. Wizard holds the answers,
 * the document type and the photos; the slides and the flags that allow each step are worked out
 * from these on every render. A photo slide opens the one shared camera, whose picture is stored
 * under cameraRole. The answers and the document type are also handed to useResuming; the photos
 * are not.
 */
import { useState } from 'react';
import { useNavigation } from '#/app/services/navigation';
import type { PersonalData } from '#/app/services/personalData';
import { screenProps } from '#/app/services/screenProps';
import { recordAction } from '#/app/services/userActions';
import { useSave } from '#/app/services/useSave';
import { useText } from '#/i18n';
import { Loaded } from '#/ui/Loaded';
import { ConfirmModal } from '#/ui/sheets/ConfirmModal';
import { InfoModal } from '#/ui/sheets/InfoModal';
import { StepSlider } from '#/ui/sliders/StepSlider';
import { stepFlags, withDraft } from '../questionnaire/questions';
import { loadPersonalData } from '../questionnaire/requests';
import { type StepProps, useSharedSteps } from '../questionnaire/steps';
import { DocumentCameraModal } from './DocumentCameraModal';
import {
  DOC_TYPE,
  type DocType,
  PHOTO_TASKS,
  type PhotoRole,
  type Photos,
  photoFlags,
  ROLES_OF,
} from './documents';
import { IdentityPersonalDataSlide } from './IdentityPersonalDataSlide';
import { IdentityPhotoSlide } from './IdentityPhotoSlide';
import { forgetAnswers, type VerificationProgress } from './progress';
import { submit } from './requests';
import { SendingSheet } from './SendingSheet';
import { useBonusNotice } from './useBonusNotice';
import { useResuming } from './useResuming';

export default function IdentifyVerificationStepsScreen(resumed: Partial<VerificationProgress>) {
  // Once: who goes back after a refusal finds all the questions there.
  return (
    <Loaded once load={loadPersonalData}>
      {(saved) => <Wizard saved={saved} resumed={resumed} />}
    </Loaded>
  );
}

/**
 * Mounted only once the personal data is there, so the first states can be built from it; a later
 * change of saved would not reach the answers.
 */
function Wizard({ saved, resumed }: { saved: PersonalData; resumed: Partial<VerificationProgress> }) {
  const t = useText();
  const navigation = useNavigation();
  // Kept as it was at the start, so that it can later be told whether the pesel was already there
  // or typed in now.
  const [atStart] = useState(() => withDraft(saved, resumed.personalInformation));
  const [answers, setAnswers] = useState(atStart);
  const [docType, setDocType] = useState(resumed.docType ?? DOC_TYPE.ID_CARD);
  const [photos, setPhotos] = useState<Photos>({});
  const [cameraRole, setCameraRole] = useState<PhotoRole>('FRONT');
  const [isCameraVisible, setIsCameraVisible] = useState(false);
  const [sentShare, setSentShare] = useState(0);
  const [isSending, save] = useSave();
  const [isRefused, setIsRefused] = useState(false);

  const step: StepProps = {
    state: answers,
    // Builds on the latest answers, so several changes before one render don't overwrite each
    // other.
    setState: (change) => setAnswers((before) => ({ ...before, ...change })),
    showEmailField: !saved.email,
    isVerify: true,
  };
  // One object for all steps: the submit button needs every flag to be true, and on equal names
  // the photo flag would win.
  const flags = { ...stepFlags(answers, step), ...photoFlags(docType, photos) };
  const sharedSteps = useSharedSteps(step);
  const resuming = useResuming(resumed.navigateBackToSlide, { personalInformation: answers, docType });
  // The number is passed on only once the first step is valid, and only if there was none at the
  // start; otherwise the hook gets undefined.
  const bonus = useBonusNotice(flags.isStep1Valid && !atStart.pesel ? answers.pesel : undefined);

  // Pressing the document that is already chosen keeps its photos.
  const chooseDocument = (chosen: DocType) => {
    // The photos show the other document.
    if (chosen !== docType) setPhotos({});
    setDocType(chosen);
  };

  const takePhoto = (role: PhotoRole) => {
    recordAction('IDENTITY', PHOTO_TASKS[role].imageName);
    // The old photo goes before the camera opens, so closing the camera without confirming leaves
    // this role without one.
    setPhotos({ ...photos, [role]: undefined });
    setCameraRole(role);
    setIsCameraVisible(true);
  };

  // What isn't done leaves the photos there for another try.
  const send = () =>
    save(
      (form) => {
        // Starts again at zero, or a second try would first show how far the last one came.
        setSentShare(0);
        return submit(form, { answers, docType, photos }, setSentShare);
      },
      () => {
        // Neither call is awaited, so the summary opens without waiting for them. The answers are
        // forgotten only here, after success; a failed try keeps them.
        void forgetAnswers();
        void screenProps().getUser();
        navigation.replace('IdentifySumUp');
        return t('identity__successfull_summary_01');
      },
      () => {
        // Opens the InfoModal below, whose confirmation leads to MemberHome.
        setIsRefused(true);
        return t('identity__error_general');
      },
    );

  // The photo slides follow from the document's roles, so choosing another document can change the
  // number of slides, and allStepsAmount is taken from the list itself.
  const slides = [
    {
      label: t('personal_data'),
      content: <IdentityPersonalDataSlide {...step} docType={docType} onDocType={chooseDocument} />,
    },
    ...sharedSteps,
    ...ROLES_OF[docType].map((role) => ({
      label: t(PHOTO_TASKS[role].heading),
      content: (
        <IdentityPhotoSlide
          photoRole={role}
          docType={docType}
          photo={photos[role]}
          onPress={() => takePhoto(role)}
        />
      ),
    })),
  ];
  // A selfie uses the front camera, without the frame; the empty labelInit also leaves out the
  // hint about borders.
  const isSelfie = cameraRole === 'SELFIE';
  // The sheet's share is undefined while nothing is being sent, which differs from 0, a send that
  // has just begun. In ConfirmModal, content must come after the spread of bonus, or the fallback
  // text would be overwritten.
  return (
    <>
      <StepSlider
        {...resuming}
        sliderData={slides}
        allStepsAmount={slides.length}
        stepsValidation={flags}
        scrollEnabled={false}
        onNextPressLabel={t('next')}
        onSubmitPressLabel={t('verify_account')}
        onSubmitPress={() => void send()}
        isSubmitButtonLoading={isSending}
        isSubmitButtonDisabled={!Object.values(flags).every(Boolean)}
      />
      <DocumentCameraModal
        isVisible={isCameraVisible}
        setIsVisible={setIsCameraVisible}
        labelInit={isSelfie ? '' : t('identity__picture_borders')}
        labelEnsure={t(PHOTO_TASKS[cameraRole].labelEnsure)}
        overallEnabled={!isSelfie}
        initialCameraType={isSelfie ? 'front' : 'back'}
        onPictureTake={(picture) => setPhotos({ ...photos, [cameraRole]: picture })}
      />
      <SendingSheet share={isSending ? sentShare : undefined} />
      <ConfirmModal
        {...bonus}
        hideCancelButton
        label={t('information')}
        content={bonus.content || t('identify__no_bonus_content')}
        onConfirmLabel={t('continue')}
      />
      <InfoModal
        isVisible={isRefused}
        setIsVisible={setIsRefused}
        isSuccess={false}
        label={t('identity__error_general')}
        content={t('the_service_is_temporarily_unavailable')}
        onConfirm={() => navigation.navigate('MemberHome')}
      />
    </>
  );
}
