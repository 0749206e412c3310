/*
 * Shows the web page of questions in the member's language, above a button that pushes the
 * feedback screen.
 */
import { useState } from 'react';
import { settings } from '@/core/settings';
import { useScreenTracking } from '@/core/tracking/useScreenTracking';
import { Strings } from '@/i18n/Strings';
import { languageTag } from '@/platform/lang';
import type { ScreenProps } from '@/platform/navigator/types';
import { Button } from '@/ui/Button';
import { PageFrame } from '@/ui/browser/PageFrame';
import { SceneContainer } from '@/ui/SceneContainer';
import { Foot } from '../components/Foot';

const translated = ['zh', 'ko', 'th', 'ja'];

/**
 * Takes the first listed code that occurs in the language tag: ja-JP opens faq_ja.html, while
 * fr-FR matches none and opens faq_en.html.
 */
function pageAddress(): string {
  const language = translated.find((code) => languageTag().includes(code)) ?? 'en';
  return `${settings.EVENT_PAGE_DOMAIN}/Web/faq/faq_${language}.html`;
}

/** Frequent questions, and a way to ask support. */
export default function FAQView({ navigator }: ScreenProps<'views.FAQView'>) {
  useScreenTracking('FAQView');
  // The address is worked out on the first render and kept, so later renders do not reload the
  // page.
  const [url] = useState(pageAddress);
  return (
    <SceneContainer>
      <PageFrame url={url} title={Strings.faq} />
      <Foot>
        <Button
          text={Strings.feedback}
          onPress={() => navigator.push({ screen: 'views.FeedbackView' })}
        />
      </Foot>
    </SceneContainer>
  );
}
