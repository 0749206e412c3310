/*
 * Shows the day's picks, lets the member greet one of them or skip, and reports the outcome to the
 * server. A sent hello stores the chosen id, which locks the page and starts the HelloSent
 * animation; the page closes when that ends. Skipping reports no id and closes at once. However
 * the page goes away, the opener's unmount callback is run.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { Image, ScrollView, StyleSheet, Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { ApiClient } from '@/api/ApiClient';
import { quietly } from '@/core/quietly';
import type { Id } from '@/core/session/state';
import { getTheme, ww } from '@/core/Theme';
import { Strings } from '@/i18n/Strings';
import { ModelMapper } from '@/models/ModelMapper';
import { User } from '@/models/User';
import type { ScreenProps } from '@/platform/navigator/types';
import { HelloButton } from '@/star/HelloButton';
import { HelloSent } from '@/star/HelloSent';
import { Button } from '@/ui/Button';
import { FaceCard } from '@/ui/FaceCard';
import { faceOf } from '@/ui/faceOf';
import { ImageAssets } from '@/ui/images';
import { openProfile } from '@/ui/members/openProfile';
import { useUnblocked } from '@/ui/members/useWithoutBlocked';
import { textStyles } from '@/ui/textStyles';

/** The day's picks, of whom the member may greet one for nothing. */
export default function DailyLikeView({
  list,
  unmount,
  navigator,
}: ScreenProps<'views.DailyLike'>) {
  // Mapped in the initializer, so the same User objects last for the whole visit; a list passed
  // later is not taken up.
  const [picks] = useState(() => ModelMapper(list, User));
  const members = useUnblocked(picks);
  // Undefined until a hello is sent. From then on the members take no touches, skip is disabled
  // and HelloSent is on the page.
  const [chosen, choose] = useState<Id>();
  const { top, bottom } = useSafeAreaInsets();
  // Lets the effect below call the newest unmount callback without depending on it. As a
  // dependency, a new function from the opener would run the cleanup while the page is still open.
  const gone = useEffectEvent(unmount);
  useEffect(() => () => gone(), []);

  /** Told at once: the member may leave before the hello has flown away. */
  const tell = (selected_id?: Id) =>
    quietly(() => ApiClient.sharedInstance().finishDailyPick({ selected_id }));
  // Does not close the page: that is left to HelloSent's onEnd, so that the animation can be seen.
  function greeted({ id }: User) {
    choose(id);
    tell(id);
  }
  function skip() {
    // With no id, selected_id is undefined, which tells that nobody was chosen. Since skip is
    // disabled after a hello, it cannot follow one with a second, empty report.
    tell();
    navigator.close();
  }
  return (
    <View style={[styles.page, { paddingTop: top, paddingBottom: bottom }]}>
      <Image source={ImageAssets.bg_daily_picks} resizeMode="cover" style={styles.ground} />
      <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={styles.content}>
        <Text role="heading" style={[textStyles.large, styles.text]}>
          {Strings.dailyLike_title}
        </Text>
        <Text style={[textStyles.body, styles.text]}>{Strings.dailyLike_desc}</Text>
        <View style={[styles.members, chosen !== undefined && styles.done]}>
          {members.map((member) => (
            <View key={member.id} style={styles.member}>
              <FaceCard
                source={faceOf(member, 'profile', 'card')}
                ratio={RATIO}
                onPress={() => openProfile(member, navigator)}
                action={
                  <HelloButton
                    form="Circle"
                    isDailyPick
                    member={member}
                    navigator={navigator}
                    onSent={() => greeted(member)}
                  />
                }
              >
                <Text numberOfLines={1} style={textStyles.strong}>
                  {member.name}
                </Text>
                <Text style={[textStyles.small, styles.age]}>{member.age}</Text>
              </FaceCard>
            </View>
          ))}
        </View>
      </ScrollView>
      <Button
        tone="quiet"
        text={Strings.skip}
        disabled={chosen !== undefined}
        onPress={skip}
        style={styles.skip}
      />
      {chosen !== undefined && <HelloSent onEnd={() => navigator.close()} />}
    </View>
  );
}

const RATIO = 1.2;
const { space } = getTheme();
/**
 * The member width lets exactly two fit beside each other before the row wraps. If ww were 400,
 * space.l 16 and space.m 12, each would get 178, and 178 + 12 + 178 fills the 368 between the
 * paddings.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: '#8E1F4F' },
  ground: { ...StyleSheet.absoluteFill, width: '100%', height: '100%', opacity: 0.35 },
  content: { gap: space.s, paddingTop: space.xl, paddingHorizontal: space.l },
  text: { color: 'white', textAlign: 'center' },
  members: { flexDirection: 'row', flexWrap: 'wrap', gap: space.m, paddingVertical: space.l },
  /** Only one is free: nobody else is greeted while the hello flies away. */
  done: { pointerEvents: 'none' },
  member: { width: (ww - 2 * space.l - space.m) / 2, flexDirection: 'row' },
  age: { color: 'white' },
  skip: { margin: space.l },
});
