/*
 * Shows the room's menu as a sheet of rows. The standing of the member and the room goes to
 * `toolsFor`, and `actionsIn` supplies the icon, text and action for a row.
 */
import { useUser } from '@/core/useUser';
import { Strings } from '@/i18n/Strings';
import { Icon } from '@/ui/Icon';
import { SheetRow, SheetRows } from '@/ui/panel/SheetRow';
import type { PanelProps } from '../panels/createPanels';
import { PanelSheet } from '../panels/PanelSheet';
import { useRoom } from '../room/useRoom';
import { actionsIn } from './state/actions';
import { toolsFor } from './state/toolsFor';

/**
 * Registers the panel's name with the type of its parameters. It takes none, so the toolbar opens
 * it with an empty object.
 */
declare module '../panels/createPanels' {
  interface RoomPanels {
    tools: Record<never, never>;
  }
}

/** What the host, or an administrator, can do with the room. */
export default function Tools({ close }: PanelProps) {
  const room = useRoom();
  const me = useUser();
  const { roomHistoryId, copyLink } = room.about.use();
  const actions = actionsIn(room);
  // Without a loaded user, the flags taken from `me` are false. A room without a history id counts
  // as not open yet.
  const tools = toolsFor({
    isHost: room.isHost,
    isAdmin: Boolean(me?.isAdmin),
    isAmateur: Boolean(me?.isAmateurUser),
    isOpen: roomHistoryId !== undefined,
    mayOpenSeats: Boolean(me?.liveOnMicConfig?.enable_to_host),
    maySendPictures: Boolean(me?.enableLivestreamUploadPic),
    hasLink: Boolean(copyLink),
  });
  return (
    <PanelSheet title={Strings.StartStreamingSettingView_title} close={close}>
      <SheetRows>
        {tools.map((tool) => {
          const { icon, text, run } = actions[tool];
          // Closes first, so that this call can't shut a panel that the action itself opens.
          const press = () => {
            close();
            run();
          };
          return <SheetRow key={tool} text={text} leading={<Icon name={icon} />} onPress={press} />;
        })}
      </SheetRows>
    </PanelSheet>
  );
}
