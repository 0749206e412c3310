/*
 * Puts three pages between a tab bar and a footer. The bar and the pages share one page number, so
 * a tap on one and a swipe on the other keep both in step.
 */
import { useState } from 'react';
import { Strings } from '@/i18n/Strings';
import type { Navigator } from '@/platform/navigator/types';
import { SwipePages } from '@/ui/SwipePages';
import { TabBar } from '@/ui/TabBar';
import type { Tell } from '@/ui/useTell';
import { ClanFooter } from './ClanFooter';
import { ClanHomeTab } from './ClanHomeTab';
import { ClanManageTab } from './ClanManageTab';
import { ClanMembersTab } from './ClanMembersTab';

/**
 * Also the props of the views for a member without a clan.
 */
export interface ClanTabProps {
  navigator: Navigator;
  tell: Tell;
}

/** The member's clan: its home, members and management. */
export function OwnClan({ hasCapsule, ...props }: ClanTabProps & { hasCapsule: boolean }) {
  // Counts into both arrays below, so tabs and pages need the same order and length.
  const [page, setPage] = useState(0);
  const tabs = [
    { label: Strings.discoverViewClanTitle },
    { label: Strings.clanViewTabMembers },
    { label: Strings.clanViewTabManage },
  ];
  // hasCapsule was taken out of props, so only the footer gets it.
  const pages = [
    <ClanHomeTab key="clan" {...props} />,
    <ClanMembersTab key="members" {...props} />,
    <ClanManageTab key="manage" {...props} />,
  ];
  return (
    <>
      <TabBar tabs={tabs} page={page} onChange={setPage} />
      <SwipePages pages={pages} page={page} onChange={setPage} />
      <ClanFooter navigator={props.navigator} hasCapsule={hasCapsule} />
    </>
  );
}
