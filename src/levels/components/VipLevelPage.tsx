/*
 * Shows the page of one VIP level: a medal or an invitation on top, then the privileges and a
 * button to their settings. `level` says which page is drawn and `reached` how far the member has
 * come; comparing the two decides what the top shows. The plain page stands for all levels below
 * the first noble one and goes to `PlainLevel`, while noble pages go to `Rank`. No state is held
 * here.
 */
import { Image, ScrollView, StyleSheet, Text, View } from 'react-native';
import { showModalDetect } from '@/core/navigation';
import { getTheme, hh } from '@/core/Theme';
import { Strings } from '@/i18n/Strings';
import type { Navigator } from '@/platform/navigator/types';
import { isIOS } from '@/platform/os';
import { readAsOne } from '@/platform/spoken';
import { Button } from '@/ui/Button';
import { FIRST_NOBLE_LEVEL, VLevelName } from '@/ui/badges/vipLevels';
import { Icon } from '@/ui/Icon';
import { pictureNamed } from '@/ui/images';
import { textStyles } from '@/ui/textStyles';
import { PLAIN } from '../state/levelPages';
import { PrivilegeGrid } from './PrivilegeGrid';
import { Section } from './Section';

interface VipLevelPageProps {
  /** That of the page: `PLAIN`, or a noble one. */
  level: number;
  /** The level that the member has. */
  reached: number;
  navigator: Navigator;
}

function openPrivilegeSettings(navigator: Navigator) {
  // Put into the bar only on iOS; elsewhere the modal opens with no buttons of its own. Its `back`
  // has to use the navigator that opened the modal, as that is the one to dismiss it.
  const close = {
    id: 'close',
    component: 'button.CloseButton',
    passProps: { back: () => navigator.dismissModal() },
  } as const;
  showModalDetect(navigator, {
    screen: 'views.VipSettingView',
    title: Strings.vipSettingView_permissionSettingTitle,
    navigatorButtons: isIOS ? { leftButtons: [close] } : undefined,
  });
}

/** A level, whether the member has it, and what it brings. */
export const VipLevelPage = ({ level, reached, navigator }: VipLevelPageProps) => (
  <ScrollView contentContainerStyle={styles.page}>
    {level === PLAIN ? <PlainLevel reached={reached} /> : <Rank level={level} reached={reached} />}
    <Section title={Strings.vlevelView_privilege}>
      <PrivilegeGrid level={level} navigator={navigator} />
      <Button
        tone="quiet"
        text={Strings.vlevelView_privilegeSetting}
        onPress={() => openPrivilegeSettings(navigator)}
        style={styles.settings}
        textStyle={styles.settingsText}
      />
    </Section>
  </ScrollView>
);

/**
 * A member beyond the plain levels still sees the last plain medal here. If the first noble level
 * is 5, a member of level 3 sees medal 3 and one of level 7 sees medal 4, while level 0 gets the
 * invitation.
 */
function PlainLevel({ reached }: { reached: number }) {
  if (reached > 0) return <Medal level={Math.min(reached, FIRST_NOBLE_LEVEL - 1)} />;
  return (
    <View style={styles.invitation}>
      <Text style={[textStyles.large, styles.centred]}>
        {Strings.vlevelView_preliminaryVipLevelNotAvailableTitle}
      </Text>
      <Text style={[textStyles.small, styles.centred]}>
        {Strings.vlevelView_preliminaryVipLevelNotAvailableDesc}
      </Text>
    </View>
  );
}

/**
 * On page 7 a member of level 5 sees a dim medal, a lock and "not received"; one of level 7 sees
 * the highlighted "current"; one of level 9 sees the plain "received" with a bright medal.
 */
const Rank = ({ level, reached }: { level: number; reached: number }) => (
  <View style={styles.rank}>
    <Medal level={level} isDim={reached < level} />
    <View style={[styles.status, reached === level && styles.current]}>
      {reached < level && <Icon name="icon_pwd" size={14} color={text.quiet} />}
      <Text style={[textStyles.caption, reached === level && styles.currentText]}>
        {reached === level
          ? Strings.vlevelView_currentVlevel
          : reached > level
            ? Strings.vlevelView_receivedVlevel
            : Strings.vlevelView_notReceiveVlevelYet}
      </Text>
    </View>
  </View>
);

/**
 * Levels count from 1 but `VLevelName` from 0, so level 5 is read from index 4. Level 0 has no
 * name there, and `PlainLevel` turns it away before it gets here.
 */
const Medal = ({ level, isDim = false }: { level: number; isDim?: boolean }) => (
  <Image
    {...readAsOne}
    source={pictureNamed(`img_vip_level_${level}`)}
    aria-label={VLevelName[level - 1]}
    style={[styles.medal, isDim && styles.dim]}
  />
);

/** Leaves room for the privileges on low screens. */
const MEDAL = Math.min(208, Math.round(hh / 4));
const { space, surface, text, radius } = getTheme();
/**
 * `MEDAL` sets both sides of the picture: an `hh` of 640 gives 160, while 900 would give 225 and
 * is held at 208. The minimum height of `status` keeps the row equally high with and without the
 * lock.
 */
const styles = StyleSheet.create({
  page: { gap: space.l, padding: space.l, paddingTop: space.s },
  rank: { alignItems: 'center', gap: space.s },
  medal: { alignSelf: 'center', width: MEDAL, height: MEDAL },
  dim: { opacity: 0.4 },
  status: {
    minHeight: 28,
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.xs,
    paddingHorizontal: space.m,
    borderRadius: radius.round,
  },
  current: { backgroundColor: 'white' },
  currentText: { color: surface.ground, fontWeight: '700' },
  invitation: { gap: space.s, paddingVertical: space.xl, paddingHorizontal: space.l },
  centred: { textAlign: 'center' },
  settings: { backgroundColor: 'white' },
  settingsText: { color: surface.ground },
});
