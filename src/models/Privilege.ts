/** What a VIP level grants. A member's `vLevelPrivilege` holds the lowest level for each. */
export const Privilege = {
  badge: 'badge',
  join_effect: 'join_effect',
  /** Has a lowest level for each kind of bullet comment. */
  bullet_comment: 'bullet_comment',
  upload_streamer_background: 'upload_streamer_background',
  forum_attach_public_pic: 'forum_attach_public_pic',
  hide_v_level: 'hide_v_level',
  silent_join: 'silent_join',
  noble_gift: 'noble_gift',
  free_bullet_comment: 'free_bullet_comment',
  customized_gift: 'customized_gift',
} as const;

export type Privilege = keyof typeof Privilege;
