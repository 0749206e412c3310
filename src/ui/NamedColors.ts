/** Colours of the challenge, decision, application and distance screens. */
export const NamedColors = {
  PhoneGreen: '#00DD1E',
  PhoneRed: '#DB5437',
  LightBlue: '#0AC4F4',
  LightRed: '#DC1A00',
  LightGreen: '#4FADA2',
  ButtonBlue: '#40B0FF',
  LightCyan: '#51ada8',
  Yellow: '#ffdd4d',
  DarkBlue: '#25427c',
  Green: '#51ADA8',
} as const;
