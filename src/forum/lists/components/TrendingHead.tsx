/*
 * Builds the head above the trending posts from strips of faces, banners and tag chips. The faces
 * come from the shared lists in `beside`, which are loaded elsewhere and read here through their
 * hooks. A press on a face is reported first and then opens the live or the room.
 */
import { StyleSheet, View } from 'react-native';
import { getBannersAt } from '@/core/config/banners';
import { getTheme } from '@/core/Theme';
import { OrlemLiveBtn, WaveBtn } from '@/core/tracking/ButtonNames';
import { useUser } from '@/core/useUser';
import { shortName } from '@/core/wording';
import { Strings } from '@/i18n/Strings';
import { joinAngelRadio } from '@/live/openLiveRoom';
import { ActionBanner } from '@/ui/banners/ActionBanner';
import { faceOf } from '@/ui/faceOf';
import { useTell } from '@/ui/useTell';
import { useForumLanguage } from '../../state/forumLanguage';
import { hostsOnAir, waves } from '../state/beside';
import { useForumPage } from '../state/ForumPage';
import { openWave } from '../state/wave';
import { waveFace } from '../state/waveFace';
import { FaceStrip } from './FaceStrip';
import { TagChips } from './TagChips';

/**
 * Limits the strip of hosts, not the list behind it. That list grows as the member reads further
 * pages of posts; with 45 hosts loaded, the strip still shows the first 20.
 */
const MOST_ROOMS = 20;

/** The head of the trending posts: members on air, lives from elsewhere, and popular tags. */
export function TrendingHead() {
  const { navigator, buttonClickEvent, bannerEvent } = useForumPage();
  // Concerns the strip in this head only. Whether lives also stand between the posts depends on
  // another flag, `forum_trending_list`.
  const hasWaves = useUser()?.waveEntryConfig?.forum_trending_header;
  // Read even when the strip is not shown, because React needs the same hooks in the same order at
  // each render.
  const lives = waves.use().rows;
  const hosts = hostsOnAir.use().rows.slice(0, MOST_ROOMS);
  // The banners depend on the forum's language, so a change in the filter can bring other ones.
  const banners = getBannersAt('forum', useForumLanguage());
  const { tell, hint } = useTell();
  return (
    <View style={styles.head}>
      {hasWaves && (
        <FaceStrip
          title={Strings.streamingHint}
          faces={lives.map((live) => ({
            key: live.id,
            picture: waveFace(live),
            text: live.title,
            onPress() {
              buttonClickEvent(WaveBtn.ClickWaveHeader);
              openWave(live);
            },
          }))}
        />
      )}
      <FaceStrip
        title={Strings.voiceRoom}
        faces={hosts.map((host) => ({
          key: host.id,
          picture: faceOf(host, 'stranger'),
          text: shortName(host.name),
          onPress() {
            buttonClickEvent(OrlemLiveBtn.ClickOrlemLiveHeader);
            joinAngelRadio(host, navigator);
          },
        }))}
      />
      {banners.length > 0 && (
        <View style={styles.banners}>
          <ActionBanner
            banners={banners}
            place="forum"
            navigator={navigator}
            bannerEvent={bannerEvent}
            onFollowed={() => tell(Strings.swiperBanner_followSuccess, 'icon_check')}
          />
        </View>
      )}
      <TagChips />
      {hint}
    </View>
  );
}

const { space, surface } = getTheme();
const styles = StyleSheet.create({
  head: { borderBottomWidth: 1, borderBottomColor: surface.line },
  banners: { paddingTop: space.l },
});
