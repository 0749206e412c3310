/*
 * Lays out the VIP privileges four to a row and turns those golden that the page's level brings.
 * `PrivilegeGrid` decides this for each privilege and hands the outcome to `Item`, which picks
 * picture, border and text colour by it. The customized gift alone can be pressed, and leads
 * through `openGiftRules` to a web page.
 */
import { Image, StyleSheet, Text, View } from 'react-native';
import { settings } from '@/core/settings';
import { getTheme } from '@/core/Theme';
import { useUser } from '@/core/useUser';
import { Strings } from '@/i18n/Strings';
import { languageTag } from '@/platform/lang';
import type { Navigator } from '@/platform/navigator/types';
import { requiredLevel, type VipPrivilege, vipPrivileges } from '@/ui/badges/vipPrivileges';
import { ImageAssets, pictureNamed } from '@/ui/images';
import { Tappable } from '@/ui/Tappable';
import { textStyles } from '@/ui/textStyles';
import { PLAIN } from '../state/levelPages';

/** Custom gifts are explained on a page of their own. */
function openGiftRules(navigator: Navigator) {
  // A language tag that contains `zh` leads to the `tw` page and any other to `en`, so a language
  // without a page of its own still gets one.
  const page = languageTag().includes('zh') ? 'tw' : 'en';
  navigator.push({
    screen: 'views.BrowserView',
    title: Strings.customized_gift_rule,
    passProps: {
      title: Strings.customized_gift_rule,
      url: `${settings.EVENT_PAGE_DOMAIN}/Web/event/vip_customized_gift/${page}.html`,
    },
  });
}

interface PrivilegeGridProps {
  /** That of the page: `PLAIN`, or a noble one. */
  level: number;
  navigator: Navigator;
}

/** All that VIP levels bring; what this one brings is golden. */
export function PrivilegeGrid({ level, navigator }: PrivilegeGridProps) {
  const me = useUser();
  // Without a user, or without their `vLevelPrivilege`, no grid is drawn at all. Past this line
  // `me` is known to exist, as the call of `requiredLevel` needs.
  if (!me?.vLevelPrivilege) return null;
  return (
    <View style={styles.grid}>
      {vipPrivileges.map((privilege) => {
        const { key, name } = privilege;
        // On the plain page the badge is the one privilege that counts as reached, and it goes by
        // another name there. On noble pages it is judged like the rest.
        const isBadge = level === PLAIN && key === 'noble_badge';
        // It is the page's level that counts, not the member's own: on page 7 a privilege that
        // requires 5 is golden and one that requires 8 is not, whoever looks at it.
        const isReached = isBadge || (level !== PLAIN && requiredLevel(privilege, me) <= level);
        const words = isBadge ? Strings.vipBadgeLevelView_levelBadge : Strings[name];
        const item = <Item privilege={privilege} name={words} isReached={isReached} />;
        if (key !== 'customized_gift')
          return (
            <View key={key} style={styles.item}>
              {item}
            </View>
          );
        return (
          <Tappable key={key} onPress={() => openGiftRules(navigator)} style={styles.item}>
            {item}
            <Image source={ImageAssets.icon_vip_info} aria-hidden style={styles.info} />
          </Tappable>
        );
      })}
    </View>
  );
}

interface ItemProps {
  privilege: VipPrivilege;
  name: string;
  isReached: boolean;
}

/**
 * The picture's name is the icon's name followed by `h` when reached and by `n` when not, so a new
 * privilege needs both pictures.
 */
const Item = ({ privilege: { icon }, name, isReached }: ItemProps) => (
  <>
    <View style={[styles.plate, isReached && styles.reachedPlate]}>
      <Image
        source={pictureNamed(`${icon}${isReached ? 'h' : 'n'}`)}
        aria-hidden
        style={styles.icon}
      />
    </View>
    <Text numberOfLines={2} style={[textStyles.caption, styles.name, isReached && styles.reached]}>
      {name}
    </Text>
  </>
);

const GOLD = '#FFD98A';
const { space, surface, radius } = getTheme();
/**
 * Only `rowGap` is set: four items of 25% fill the row exactly, and a gap between columns would
 * push the fourth onto the next line.
 */
const styles = StyleSheet.create({
  grid: { flexDirection: 'row', flexWrap: 'wrap', rowGap: space.l },
  item: { width: '25%', alignItems: 'center', gap: space.s },
  plate: {
    width: 52,
    height: 52,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderColor: surface.line,
    borderRadius: radius.round,
  },
  reachedPlate: { borderColor: '#A78C56', backgroundColor: surface.ground },
  icon: { width: 28, height: 28 },
  info: { position: 'absolute', top: 0, end: 12, width: 16, height: 16 },
  name: { textAlign: 'center' },
  reached: { color: GOLD },
});
