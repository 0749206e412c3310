/*
 * Asks a host up to four questions in one sheet and hands the answers to the opener. The current
 * step picks an entry from a table that holds its content, whether it is answered and where its
 * button leads. Answers stay in state until finish passes them on and closes the sheet. The way to
 * the video price leads through the camera permission.
 */
import { useState } from 'react';
import { StyleSheet, Text } from 'react-native';
import { getAngelCategory, getCategoryText } from '@/core/config/categories';
import { isInJP } from '@/core/session/languages';
import { getAngelCustomPrices, getAngelCustomVideoPrices } from '@/core/session/member';
import { session } from '@/core/session/state';
import { getTheme } from '@/core/Theme';
import { useOneAtATime } from '@/core/useOneAtATime';
import { Strings } from '@/i18n/Strings';
import type { ScreenProps } from '@/platform/navigator/types';
import { requestPermission } from '@/platform/permissions';
import { Button } from '@/ui/Button';
import { Choices } from '@/ui/Choices';
import { catalog } from '@/ui/dialogs/catalog/catalog';
import { Sheet } from '@/ui/panel/Sheet';
import { textStyles } from '@/ui/textStyles';
import { PriceRows } from '../components/PriceRows';
import { VideoChoice } from '../components/VideoChoice';
import { categoriesFor, StartAngelStep, videoPricesFor, voicePricesFor } from '../state/hostTerms';

const { SelectCategory, SelectVoiceCallCharge, SelectEnableVideoCall, SelectVideoCallCharge } =
  StartAngelStep;

/**
 * These texts are read as the module loads, so the strings must be there before the import. The
 * keys also give the type of step, which ties each step to a question.
 */
const questions = {
  [SelectCategory]: Strings.OLStartAngelDialog_selectCategory,
  [SelectVoiceCallCharge]: Strings.OLStartAngelDialog_selectPrice,
  [SelectEnableVideoCall]: Strings.OLStartAngelDialog_isEnabledVideoCall,
  [SelectVideoCallCharge]: Strings.OLStartAngelDialog_selectVideoPrice,
};

/** A host says for what and at what price they take calls; the screen that asked does the rest. */
export default function OLStartAngelDialog({
  setAngel,
  dismiss,
  navigator,
}: ScreenProps<'views.OLStartAngelDialog'>) {
  const mayTakeVideo = Boolean(session.user?.isVideoAngel);
  const [step, setStep] = useState<keyof typeof questions>(SelectCategory);
  const [category, setCategory] = useState<string>();
  const [price, setPrice] = useState<number>();
  // The switch starts on for video hosts in Japan and off elsewhere. For other hosts it stays
  // false, because they never reach the step that changes it.
  const [allowsVideo, setAllowsVideo] = useState(mayTakeVideo && isInJP());
  const [videoPrice, setVideoPrice] = useState<number>();
  const { isBusy, once } = useOneAtATime();

  const prices = getAngelCustomPrices();
  // Follows from the voice price and category chosen so far and is worked out anew on each render.
  // It can be empty: the last step then shows a text in place of prices, and its button stays
  // disabled.
  const videoPrices = videoPricesFor(getAngelCustomVideoPrices(), price, category);

  // The checks narrow the types for setAngel. With video off the video price goes out as
  // undefined; at 100 a minute for "talk" the terms are price 100, category "talk", allowsVideo
  // false. The terms go out before the sheet closes, an order the tests rely on.
  function finish() {
    if (price !== undefined && category !== undefined)
      setAngel({ price, category, allowsVideo, videoPrice: allowsVideo ? videoPrice : undefined });
    dismiss();
  }

  // Any answer but "granted" ends the dialog without terms. The sheet is dismissed first, and then
  // the catalog is loaded to show the camera dialog.
  async function askForCamera() {
    if ((await requestPermission('camera')) === 'granted') return setStep(SelectVideoCallCharge);
    dismiss();
    (await catalog()).cameraPermissionDialog(navigator);
  }

  // Built on every render, so the handlers see the current answers. isLast decides between "start"
  // and "next" on the button and must agree with goOn: a host without video has two steps, a video
  // host with the switch off three, and with it on four.
  const steps = {
    [SelectCategory]: {
      isAnswered: category !== undefined,
      isLast: false,
      goOn: () => setStep(SelectVoiceCallCharge),
      content: (
        <Choices
          role="radio"
          title={questions[SelectCategory]}
          titleHidden
          colour={solid.blue}
          options={categoriesFor(getAngelCategory(), prices).map((one) => ({
            id: one.category,
            text: getCategoryText(one) ?? one.text ?? '',
          }))}
          isChosen={(id) => id === category}
          onPress={setCategory}
        />
      ),
    },
    [SelectVoiceCallCharge]: {
      isAnswered: price !== undefined,
      isLast: !mayTakeVideo,
      goOn: () => (mayTakeVideo ? setStep(SelectEnableVideoCall) : finish()),
      content: (
        <PriceRows prices={voicePricesFor(prices, category)} chosen={price} onChoose={setPrice} />
      ),
    },
    [SelectEnableVideoCall]: {
      isAnswered: true,
      isLast: !allowsVideo,
      // Asking for permission takes time, so it runs through once, whose isBusy shows on the
      // button. Turning video off needs no permission and finishes directly.
      goOn: () => (allowsVideo ? void once(askForCamera) : finish()),
      content: <VideoChoice isOn={allowsVideo} onChange={setAllowsVideo} />,
    },
    [SelectVideoCallCharge]: {
      isAnswered: videoPrice !== undefined,
      isLast: true,
      goOn: finish,
      content:
        videoPrices.length > 0 ? (
          <PriceRows prices={videoPrices} chosen={videoPrice} onChoose={setVideoPrice} />
        ) : (
          <Text style={textStyles.body}>{Strings.noVideoPrice}</Text>
        ),
    },
  };
  const { isAnswered, isLast, goOn, content } = steps[step];

  return (
    <Sheet
      title={Strings.OLStartAngelDialog_enableAngelCallTitle}
      description={questions[step]}
      headStyle={styles.head}
      descriptionStyle={styles.question}
      close={dismiss}
      foot={
        <Button
          text={isLast ? Strings.OLStartAngelDialog_start : Strings.OLStartAngelDialog_nextStep}
          busy={isBusy}
          disabled={!isAnswered}
          onPress={goOn}
        />
      }
    >
      {content}
    </Sheet>
  );
}

const { solid, space } = getTheme();
const styles = StyleSheet.create({
  head: { paddingBottom: space.l, marginBottom: space.s, backgroundColor: solid.blue },
  question: { color: 'white' },
});
