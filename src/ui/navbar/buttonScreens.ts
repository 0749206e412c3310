/*
 * Maps the names of navigation bar components to functions that load them on demand. The imports
 * at the top are types only and load nothing; the `import()` calls do that. Four buttons have a
 * module each, while the others share `./barButtons`, from which `plain` picks one. The props of
 * the shared ones are derived from that table, so a callback renamed there changes its type here
 * as well.
 */
import type { ComponentProps } from 'react';
import type { ScreenLoaders } from '@/platform/navigator/types';
import type { barButtons } from './barButtons';
import type { CancelButtonProps } from './CancelButton';
import type { GeneralButtonProps } from './GeneralButton';
import type { MessengerHeaderButtonProps } from './MessengerHeaderButton';
import type { ReportButtonProps } from './ReportButton';

/**
 * `typeof` takes only the shape of the table here, so the module stays unloaded.
 */
type BarButtons = typeof barButtons;
type BarButtonName = keyof BarButtons;
/**
 * Each name with the props of its component: `button.FaqButton` gets an optional `openFaq`,
 * `button.EditButton` an optional `edit`.
 */
type Plain = { [N in BarButtonName]: ComponentProps<BarButtons[N]> };

/** The components of navigation bars. */
export interface ButtonScreens extends Plain {
  'button.ReportButton': Omit<ReportButtonProps, 'navigator'>;
  'button.CancelButton': CancelButtonProps;
  'button.GeneralButton': GeneralButtonProps;
  'button.MessengerHeaderButton': MessengerHeaderButtonProps;
}

/**
 * Wraps the component as `default`, the shape that importing a module with a default export gives,
 * so that both kinds of loader can be used alike. The import must wait for the call, because
 * `./barButtons` reads its texts from `Strings` while it loads. Later calls get the same module
 * again.
 */
const plain =
  <N extends BarButtonName>(name: N) =>
  async () => ({ default: (await import('./barButtons')).barButtons[name] });

/**
 * `plain` runs at once for each line but only returns a loader. The argument decides which button
 * appears, so it must be the same name as the key.
 */
export const buttonScreens: ScreenLoaders<ButtonScreens> = {
  'button.ReportButton': () => import('./ReportButton'),
  'button.CancelButton': () => import('./CancelButton'),
  'button.GeneralButton': () => import('./GeneralButton'),
  'button.MessengerHeaderButton': () => import('./MessengerHeaderButton'),
  'button.FaqButton': plain('button.FaqButton'),
  'button.RuleDescriptionButton': plain('button.RuleDescriptionButton'),
  'button.ListButton': plain('button.ListButton'),
  'button.ForumDetailShareButton': plain('button.ForumDetailShareButton'),
  'button.PartyCloseButton': plain('button.PartyCloseButton'),
  'button.StarPersonalCloseButton': plain('button.StarPersonalCloseButton'),
  'button.EditButton': plain('button.EditButton'),
  'button.StarEditBackButton': plain('button.StarEditBackButton'),
  'button.EarningButton': plain('button.EarningButton'),
  'button.LocationResetButton': plain('button.LocationResetButton'),
  'button.CloseButton': plain('button.CloseButton'),
  'button.DoneButton': plain('button.DoneButton'),
  'button.ConfirmButton': plain('button.ConfirmButton'),
  'button.BackButton': plain('button.BackButton'),
  'button.MessengerCallButton': plain('button.MessengerCallButton'),
  'button.MessengerVideoCallButton': plain('button.MessengerVideoCallButton'),
  'button.MessengerMoreButton': plain('button.MessengerMoreButton'),
  'button.MessengerGroupHomeButton': plain('button.MessengerGroupHomeButton'),
  'button.CreateButton': plain('button.CreateButton'),
  'button.AvatarSettingViewCancelButton': plain('button.AvatarSettingViewCancelButton'),
  'button.AvatarSettingViewEditButton': plain('button.AvatarSettingViewEditButton'),
};
