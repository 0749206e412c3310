import { type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { getTheme } from '@/core/Theme';
import { Strings } from '@/i18n/Strings';
import type { Navigator } from '@/platform/navigator/types';
import { WebPage } from '@/platform/webPage';
import { EmptyState } from '@/ui/EmptyState';
import { LoadingOverlay } from '@/ui/LoadingOverlay';
import { SettingsAvatarButton } from '@/ui/navbar/SettingsAvatarButton';
import { TabNavbar } from '@/ui/navbar/TabNavbar';
import { SceneContainer } from '@/ui/SceneContainer';

interface SeasonPageProps {
  title: string;
  url?: string;
  navigator: Navigator;
  onMessage?: (text: string, origin: string) => void;
  /** Stands at the end of the bar. */
  end?: ReactNode;
  /** Stands below the page. */
  children?: ReactNode;
}

/** A main tab that is there for a season: a page of the service, with what the app adds to it. */
export function SeasonPage({ title, url, navigator, onMessage, end, children }: SeasonPageProps) {
  const [loaded, setLoaded] = useState<string>();
  const isLoaded = loaded === url;
  return (
    <SceneContainer>
      <TabNavbar title={title} start={<SettingsAvatarButton navigator={navigator} />} end={end} />
      <View style={styles.page}>
        {url ? (
          <WebPage
            key={url}
            url={url}
            title={title}
            onLoaded={() => setLoaded(url)}
            onMessage={onMessage}
            onOtherLink={() => {}}
            style={[styles.page, !isLoaded && styles.hidden]}
          />
        ) : (
          <EmptyState picture="img_dialog_wait_too_long_sad" title={Strings.cantConnect} />
        )}
        {url && !isLoaded && <LoadingOverlay />}
      </View>
      {children}
    </SceneContainer>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: getTheme().olNight },
  hidden: { opacity: 0 },
});
