import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { getTheme } from '@/core/Theme';
import { useScreenTracking } from '@/core/tracking/useScreenTracking';
import { useReply } from '@/core/useReply';
import type { ScreenProps } from '@/platform/navigator/types';
import { Loaded } from '@/ui/Loaded';
import { SceneContainer } from '@/ui/SceneContainer';
import { textStyles } from '@/ui/textStyles';
import { useTell } from '@/ui/useTell';
import { ClanBadges } from '../components/ClanBadges';
import { ClanDescription } from '../components/ClanDescription';
import { ClanFace } from '../components/ClanFace';
import { JoinBar } from '../components/JoinBar';
import { KeyMembers } from '../components/KeyMembers';
import { fetchClan } from '../state/ownClan';
import { useMembership } from '../state/useOwnClan';

/** A clan's public page. */
export default function ClanDetailView({ navigator, clanId }: ScreenProps<'views.ClanDetailView'>) {
  useScreenTracking('ClanDetailView');
  const reply = useReply(() => fetchClan(clanId ?? ''));
  const hasClan = useMembership() !== undefined;
  const { tell, hint } = useTell();
  return (
    <SceneContainer>
      <Loaded reply={reply}>
        {(clan) => (
          <>
            <ScrollView contentContainerStyle={styles.page}>
              <View style={styles.head}>
                <ClanFace clan={clan} size={136} />
                <View style={styles.name}>
                  <Text role="heading" numberOfLines={2} style={[textStyles.large, styles.words]}>
                    {clan.name}
                  </Text>
                  <ClanBadges clan={clan} />
                </View>
                <Text selectable style={textStyles.small}>{`ID: ${clan.id}`}</Text>
              </View>
              <KeyMembers clan={clan} navigator={navigator} />
              <ClanDescription text={clan.description} />
            </ScrollView>
            {!hasClan && <JoinBar clan={clan} tell={tell} />}
          </>
        )}
      </Loaded>
      {hint}
    </SceneContainer>
  );
}

const { space } = getTheme();
const styles = StyleSheet.create({
  page: { gap: space.m, padding: space.l },
  head: { alignItems: 'center', gap: space.s, paddingBottom: space.m },
  name: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'center',
    gap: space.s,
  },
  words: { textAlign: 'center' },
});
