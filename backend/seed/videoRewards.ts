/** What videos bring, each once a day. */
export const videoRewards = [
  { id: 1, reward_type: 'cans', amount: 5, desc: 'A first video', hint: 'About half a minute' },
  { id: 2, reward_type: 'cans', amount: 10, desc: 'And one more' },
  { id: 3, reward_type: 'vip', amount: 1, desc: 'One day of VIP' },
] as const;
