/** Names that are the same for everybody who reads them. */
const language = (lang_id: number, name: string, localized_name = name) => ({
  lang_id,
  name,
  localized_name,
});

export const languages = [
  language(1, 'English'),
  language(2, 'Chinese', '中文'),
  language(3, 'Cantonese', '粵語'),
  language(6, 'Japanese', '日本語'),
  language(10, 'Korean', '한국어'),
  language(26, 'Thai', 'ภาษาไทย'),
  language(27, 'Indonesian', 'Bahasa Indonesia'),
  language(31, 'Vietnamese', 'Tiếng Việt'),
  language(19, 'Arabic', 'العربية'),
  language(7, 'Spanish', 'Español'),
  language(4, 'French', 'Français'),
  language(5, 'German', 'Deutsch'),
];

/** Where nearly everybody speaks one language, new members are not asked for it. */
export const languageOfCountry: Record<string, number> = { TW: 2, HK: 3, JP: 6, KR: 10, TH: 26 };

export const schools = [
  { school_name: 'Riverside University', school_domain: 'riverside.example', locate: 'north' },
  { school_name: 'Harbour College', school_domain: 'harbour.example', locate: 'south' },
  { school_name: 'Hillside Institute', school_domain: 'hillside.example', locate: 'west' },
];
