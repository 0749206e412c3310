import { useUser } from '@/core/useUser';
import type { Navigator } from '@/platform/navigator/types';
import { SettingsAvatarButton } from '@/ui/navbar/SettingsAvatarButton';
import { TabNavbar } from '@/ui/navbar/TabNavbar';
import Placeholder from '@/ui/Placeholder';

/** A tab whose page is not built yet; the member's own page can be reached from here all the same. */
export default function UnbuiltTab({ navigator }: { navigator: Navigator }) {
  const title = useUser()?.name;
  const face = <SettingsAvatarButton navigator={navigator} />;
  return <Placeholder bar={<TabNavbar title={title} start={face} />} />;
}
