/*
 * Sends a hello, under a topic that the member may change, to somebody whom the service picks. The
 * topic is kept as an index into a list that is fixed when the screen opens. Sending and skipping
 * both record the decision on the session's user. Skipping then closes at once, while a sent hello
 * first shows HelloSent, whose end closes the screen.
 */
import { useState } from 'react';
import { Image, ScrollView, StyleSheet, Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { ApiClient } from '@/api/ApiClient';
import { NativeBridge } from '@/core/NativeBridge';
import { quietly } from '@/core/quietly';
import { sendOnce } from '@/core/sendOnce';
import { determinePictureToUse } from '@/core/session/languages';
import { session } from '@/core/session/state';
import { getTheme } from '@/core/Theme';
import { useScreenTracking } from '@/core/tracking/useScreenTracking';
import { useOneAtATime } from '@/core/useOneAtATime';
import { Strings } from '@/i18n/Strings';
import type { Navigator } from '@/platform/navigator/types';
import { HelloSent } from '@/star/HelloSent';
import { Button } from '@/ui/Button';
import { Alerts } from '@/ui/dialogs/Alerts';
import { Icon } from '@/ui/Icon';
import { ImageAssets } from '@/ui/images';
import { LateOverlay } from '@/ui/LateOverlay';
import { LinearGradientButton } from '@/ui/LinearGradientButton';
import { SceneContainer } from '@/ui/SceneContainer';
import { Tappable } from '@/ui/Tappable';
import { textStyles } from '@/ui/textStyles';
import { winkTopics } from '../state/topics';

/** Greets somebody whom the service chooses, with a question to begin with. */
export default function WinkHelloView({ navigator }: { navigator: Navigator }) {
  useScreenTracking('WinkHelloView');
  // winkTopics runs once, at the first render. `place` is an index into this very list, so a later
  // change of the user's config can't make it point to another topic.
  const [topics] = useState(winkTopics);
  const [place, setPlace] = useState(0);
  const { isBusy, once } = useOneAtATime();
  const [isSent, setSent] = useState(false);
  const { top, bottom } = useSafeAreaInsets();
  // Undefined when the list is empty, so each use below has to allow for that.
  const topic = topics[place];

  // The setter itself travels in passProps, so a press in the list changes the topic here at once,
  // without a result on closing.
  const choose = () =>
    navigator.push({
      screen: 'views.WinkHelloRecommandListView',
      title: Strings.winkHelloView_recommandListTitle,
      passProps: { selectIndex: place, selectItems: topics, setSelectIndex: setPlace },
    });

  /** After a decision it is not offered again. */
  const decide = () => session.user?.setWinkHello();
  // Passed to sendOnce as well as called after it, so that a hello whose arrival becomes known
  // only later ends in the same way.
  function arrive() {
    decide();
    setSent(true);
  }
  const send = () =>
    once(async () => {
      await sendOnce(ApiClient.sharedInstance().winkHellow, [{ topic_id: topic?.id ?? '' }], {
        // One is offered at a time, whatever its topic.
        which: 'wink',
        amend: async () => {},
        arrive,
      });
      // Reached only if sendOnce has not thrown. After a failure the alert is shown instead,
      // nothing is decided, and both buttons can still be pressed.
      arrive();
    }).catch(Alerts.failure);
  function skip() {
    decide();
    navigator.close();
  }
  // The end of HelloSent leads here. The screen is closed before the store review is requested.
  function leave() {
    navigator.close();
    quietly(NativeBridge.requestStoreReview);
  }

  // The foot stands outside the ScrollView, so both buttons stay in view while the page scrolls.
  // Its bottom padding is the larger of the inset and space.l, not their sum: with an inset of 0
  // it is space.l.
  return (
    <SceneContainer>
      <ScrollView contentContainerStyle={[styles.page, { paddingTop: top + space.xl }]}>
        <Text role="heading" style={[textStyles.large, styles.text]}>
          {Strings.winkHelloView_headerTitle}
        </Text>
        <Image
          source={ImageAssets[determinePictureToUse('img_wink_banner')]}
          resizeMode="cover"
          style={styles.banner}
        />
        <Text style={[textStyles.body, styles.text]}>{Strings.winkHelloView_updateToMember}</Text>
        <Text style={[textStyles.small, styles.text]}>{Strings.winkHelloView_hint}</Text>
        <Tappable
          aria-label={`${Strings.winkHelloView_recommandListTitle}: ${topic?.title}`}
          onPress={choose}
          style={styles.topic}
        >
          <Text numberOfLines={1} style={[textStyles.strong, styles.question]}>
            {topic?.title}
          </Text>
          <Icon name="icon_next" size={20} />
        </Tappable>
      </ScrollView>
      <View style={[styles.foot, { paddingBottom: Math.max(bottom, space.l) }]}>
        <LinearGradientButton
          icon="icon_hello"
          text={Strings.winkHelloView_send}
          disabled={isSent}
          action={() => void send()}
        />
        <Button tone="plain" text={Strings.skip} disabled={isSent} onPress={skip} />
      </View>
      {isBusy && <LateOverlay />}
      {isSent && <HelloSent onEnd={leave} />}
    </SceneContainer>
  );
}

/**
 * The component above may use these constants although they are declared after it, since it runs
 * only once the whole module has been evaluated.
 */
const { space, radius, surface } = getTheme();
/**
 * The banner has no height of its own; it follows from the width by the aspect ratio, so 375 wide
 * gives 170 high and 750 gives 340.
 */
const styles = StyleSheet.create({
  page: { flexGrow: 1, gap: space.m, padding: space.l },
  text: { textAlign: 'center' },
  banner: { width: '100%', height: undefined, aspectRatio: 375 / 170, borderRadius: radius.l },
  topic: {
    minHeight: 56,
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.s,
    marginTop: space.m,
    paddingHorizontal: space.l,
    borderRadius: radius.xl,
    backgroundColor: surface.fill,
  },
  question: { flex: 1 },
  foot: { gap: space.s, paddingHorizontal: space.l, paddingTop: space.m },
});
