/*
 * Picks one of three forms for the question by its answer type: a text dialog, a list of options
 * or a voice recorder. useWinkAnswer supplies the topic, the busy state, sending and dismissing to
 * whichever is shown. Each form hands send a function that yields the answer, rather than the
 * answer itself.
 */
import { useState } from 'react';
import { getTheme } from '@/core/Theme';
import { Strings } from '@/i18n/Strings';
import type { Navigator, ScreenProps } from '@/platform/navigator/types';
import OLTextDialog from '@/ui/dialogs/OLTextDialog';
import { OptionList } from '@/ui/dialogs/OptionList';
import { LateOverlay } from '@/ui/LateOverlay';
import { PercentProgress } from '@/ui/PercentProgress';
import { AnswerCard } from '../components/AnswerCard';
import { VoiceAnswer } from '../components/VoiceAnswer';
import { useVoiceAnswer } from '../state/useVoiceAnswer';
import { useWinkAnswer } from '../state/useWinkAnswer';

/** Asks the member something, which they answer in writing, by their voice or by a choice. */
export default function WinkAnswerDialog({
  name,
  navigator,
}: ScreenProps<'views.WinkAnswerDialog'>) {
  const dialog = useWinkAnswer(name, navigator);
  // Without a topic the question is empty and there are no options, so the written form is shown.
  const { title = '', answer_type, options = [] } = dialog.topic ?? {};
  const parts = { dialog, question: title };
  if (answer_type === 'voice') return <Spoken {...parts} navigator={navigator} />;
  // An 'option' question that brings no options falls through to the written form, as an empty
  // list could never be answered.
  if (options.length > 0 && answer_type === 'option')
    return <Chosen {...parts} options={options} />;
  return <Written {...parts} />;
}

interface PartProps {
  dialog: ReturnType<typeof useWinkAnswer>;
  question: string;
}

const Written = ({ dialog: { isBusy, send, dismiss }, question }: PartProps) => (
  <>
    <OLTextDialog
      header={Strings.winkAnswerDialog_title}
      headerColor={getTheme().solid.blue}
      subtitle={Strings.winkAnswerDialog_subtitle}
      description={question}
      descriptionBoxStyle={{ paddingTop: getTheme().space.l }}
      inputProps={{ placeholder: Strings.winkAnswerDialog_placeholder }}
      singleAction={{
        text: Strings.send,
        disableDismiss: true,
        onPress: (text) => {
          // Blank input sends nothing: "  " trims to an empty string, while " yes " goes out as
          // "yes".
          const answer = text.trim();
          if (answer) send(async () => ({ answer }));
        },
      }}
      closeButton
      dismiss={dismiss}
    />
    {isBusy && <LateOverlay />}
  </>
);

/**
 * The send prop must come after the spread of dialog, whose own send expects a function and would
 * otherwise be called by the button directly.
 */
function Chosen({ dialog, question, options }: PartProps & { options: readonly string[] }) {
  // Nothing is chosen at -1: options[-1] is undefined, so the button stays off until a tap sets a
  // place from 0 up.
  const [place, choose] = useState(-1);
  const answer = options[place];
  return (
    <AnswerCard
      {...dialog}
      question={question}
      isReady={answer !== undefined}
      send={() => dialog.send(async () => ({ answer }))}
    >
      <OptionList options={options.map((text) => ({ text }))} selected={place} onSelect={choose} />
    </AnswerCard>
  );
}

function Spoken({ dialog, question, navigator }: PartProps & { navigator: Navigator }) {
  // Called here rather than in the parent, so that the recorder's hook runs only for voice
  // questions.
  const voice = useVoiceAnswer(navigator);
  return (
    <>
      <AnswerCard
        {...dialog}
        question={question}
        isReady={voice.kept !== undefined && !voice.isRecording}
        send={() => dialog.send(voice.send)}
      >
        <VoiceAnswer voice={voice} />
      </AnswerCard>
      <PercentProgress isVisible={voice.progress !== undefined} progress={voice.progress ?? 0} />
    </>
  );
}
