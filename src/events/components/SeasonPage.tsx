import type { ReactNode } from 'react';
import { Strings } from '@/i18n/Strings';
import type { Navigator } from '@/platform/navigator/types';
import { PageFrame } from '@/ui/browser/PageFrame';
import { EmptyState } from '@/ui/EmptyState';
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
  return (
    <SceneContainer>
      <TabNavbar title={title} start={<SettingsAvatarButton navigator={navigator} />} end={end} />
      {url ? (
        <PageFrame key={url} url={url} title={title} onMessage={onMessage} />
      ) : (
        <EmptyState picture="img_dialog_wait_too_long_sad" title={Strings.cantConnect} />
      )}
      {children}
    </SceneContainer>
  );
}
