/** The cities of each country, the greatest first: in English, Chinese and Korean, with latitude and longitude. */
const table = `
TW: Taipei 台北 타이베이 25.04 121.56, Hsinchu 新竹 신주 24.8 120.97, Taichung 台中 타이중 24.15 120.67,
Tainan 台南 타이난 22.99 120.21, Kaohsiung 高雄 가오슝 22.63 120.3, Hualien 花蓮 화롄 23.99 121.6,
Taitung 台東 타이둥 22.76 121.14; HK: Hong Kong 香港 홍콩 22.32 114.17; MO: Macau 澳門 마카오 22.2 113.54;
CN: Beijing 北京 베이징 39.9 116.41, Shanghai 上海 상하이 31.23 121.47, Guangzhou 廣州 광저우 23.13 113.26,
Xiamen 廈門 샤먼 24.48 118.09, Fuzhou 福州 푸저우 26.07 119.3, Hangzhou 杭州 항저우 30.27 120.15,
Nanjing 南京 난징 32.06 118.8, Wuhan 武漢 우한 30.59 114.31, Chengdu 成都 청두 30.57 104.07,
Chongqing 重慶 충칭 29.56 106.55, Xi'an 西安 시안 34.34 108.94, Tianjin 天津 톈진 39.08 117.2,
Qingdao 青島 칭다오 36.07 120.38, Shenyang 瀋陽 선양 41.8 123.43, Harbin 哈爾濱 하얼빈 45.8 126.53,
Kunming 昆明 쿤밍 25.04 102.72, Lhasa 拉薩 라싸 29.65 91.14, Urumqi 烏魯木齊 우루무치 43.83 87.62,
Shenzhen 深圳 선전 22.54 114.06; MN: Ulaanbaatar 烏蘭巴托 울란바토르 47.89 106.91; KR: Seoul 首爾 서울 37.57 126.98,
Incheon 仁川 인천 37.46 126.71, Daejeon 大田 대전 36.35 127.38, Daegu 大邱 대구 35.87 128.6,
Gwangju 光州 광주 35.16 126.85, Busan 釜山 부산 35.18 129.08, Jeju 濟州 제주 33.5 126.53;
KP: Pyongyang 平壤 평양 39.04 125.76; JP: Tokyo 東京 도쿄 35.68 139.69, Yokohama 橫濱 요코하마 35.44 139.64,
Nagoya 名古屋 나고야 35.18 136.91, Kyoto 京都 교토 35.01 135.77, Osaka 大阪 오사카 34.69 135.5,
Hiroshima 廣島 히로시마 34.39 132.46, Fukuoka 福岡 후쿠오카 33.59 130.4, Sendai 仙台 센다이 38.27 140.87,
Sapporo 札幌 삿포로 43.06 141.35, Naha 那霸 나하 26.21 127.68; PH: Manila 馬尼拉 마닐라 14.6 120.98,
Cebu 宿霧 세부 10.32 123.89, Davao 達沃 다바오 7.19 125.46; VN: Hanoi 河內 하노이 21.03 105.85,
Da Nang 峴港 다낭 16.05 108.2, Ho Chi Minh City 胡志明市 호찌민 10.82 106.63;
KH: Phnom Penh 金邊 프놈펜 11.56 104.92; LA: Vientiane 永珍 비엔티안 17.98 102.63;
TH: Bangkok 曼谷 방콕 13.76 100.5, Chiang Mai 清邁 치앙마이 18.79 98.99, Phuket 普吉 푸껫 7.88 98.39;
MM: Yangon 仰光 양곤 16.87 96.2; MY: Kuala Lumpur 吉隆坡 쿠알라룸푸르 3.14 101.69, Penang 檳城 페낭 5.41 100.33,
Johor Bahru 新山 조호르바루 1.49 103.74, Kuching 古晉 쿠칭 1.55 110.36, Kota Kinabalu 亞庇 코타키나발루 5.98 116.07;
SG: Singapore 新加坡 싱가포르 1.35 103.82; ID: Jakarta 雅加達 자카르타 -6.21 106.85, Bandung 萬隆 반둥 -6.92 107.62,
Surabaya 泗水 수라바야 -7.26 112.75, Denpasar 登巴薩 덴파사르 -8.65 115.22, Medan 棉蘭 메단 3.6 98.67,
Makassar 望加錫 마카사르 -5.15 119.43; IN: Delhi 德里 델리 28.61 77.21, Mumbai 孟買 뭄바이 19.08 72.88,
Bengaluru 邦加羅爾 벵갈루루 12.97 77.59, Chennai 清奈 첸나이 13.08 80.27, Kolkata 加爾各答 콜카타 22.57 88.36,
Hyderabad 海得拉巴 하이데라바드 17.39 78.49; NP: Kathmandu 加德滿都 카트만두 27.72 85.32;
BD: Dhaka 達卡 다카 23.81 90.41; LK: Colombo 可倫坡 콜롬보 6.93 79.86; PK: Karachi 喀拉蚩 카라치 24.86 67,
Lahore 拉合爾 라호르 31.55 74.34; AF: Kabul 喀布爾 카불 34.56 69.21; UZ: Tashkent 塔什干 타슈켄트 41.3 69.24;
KZ: Almaty 阿拉木圖 알마티 43.24 76.89; IR: Tehran 德黑蘭 테헤란 35.69 51.39, Isfahan 伊斯法罕 이스파한 32.65 51.67,
Shiraz 設拉子 시라즈 29.59 52.58, Mashhad 馬什哈德 마슈하드 36.26 59.62; IQ: Baghdad 巴格達 바그다드 33.32 44.37,
Basra 巴斯拉 바스라 30.51 47.78; KW: Kuwait City 科威特市 쿠웨이트시티 29.38 47.98;
SA: Riyadh 利雅德 리야드 24.71 46.68, Jeddah 吉達 제다 21.49 39.19, Mecca 麥加 메카 21.39 39.86,
Dammam 達曼 담맘 26.42 50.09; QA: Doha 杜哈 도하 25.29 51.53; AE: Dubai 杜拜 두바이 25.2 55.27,
Abu Dhabi 阿布達比 아부다비 24.45 54.38; OM: Muscat 馬斯喀特 무스카트 23.59 58.41; YE: Sanaa 沙那 사나 15.37 44.19;
JO: Amman 安曼 암만 31.96 35.95; IL: Tel Aviv 特拉維夫 텔아비브 32.09 34.78,
Jerusalem 耶路撒冷 예루살렘 31.77 35.21; LB: Beirut 貝魯特 베이루트 33.89 35.5;
SY: Damascus 大馬士革 다마스쿠스 33.51 36.28, Aleppo 阿勒坡 알레포 36.2 37.13;
TR: Istanbul 伊斯坦堡 이스탄불 41.01 28.98, Ankara 安卡拉 앙카라 39.93 32.86, Izmir 伊茲密爾 이즈미르 38.42 27.14,
Antalya 安塔利亞 안탈리아 36.9 30.71; GE: Tbilisi 提比里斯 트빌리시 41.72 44.79; AZ: Baku 巴庫 바쿠 40.41 49.87;
RU: Moscow 莫斯科 모스크바 55.76 37.62, Saint Petersburg 聖彼得堡 상트페테르부르크 59.93 30.34,
Kazan 喀山 카잔 55.8 49.11, Yekaterinburg 葉卡捷琳堡 예카테린부르크 56.84 60.61,
Novosibirsk 新西伯利亞 노보시비르스크 55.03 82.92, Vladivostok 海參崴 블라디보스토크 43.12 131.89;
UA: Kyiv 基輔 키이우 50.45 30.52, Odesa 敖德薩 오데사 46.48 30.73; PL: Warsaw 華沙 바르샤바 52.23 21.01;
CZ: Prague 布拉格 프라하 50.08 14.44; HU: Budapest 布達佩斯 부다페스트 47.5 19.04; AT: Vienna 維也納 빈 48.21 16.37;
RO: Bucharest 布加勒斯特 부쿠레슈티 44.43 26.1; BG: Sofia 索菲亞 소피아 42.7 23.32;
RS: Belgrade 貝爾格勒 베오그라드 44.79 20.45; GR: Athens 雅典 아테네 37.98 23.73; IT: Rome 羅馬 로마 41.9 12.5,
Milan 米蘭 밀라노 45.46 9.19, Naples 拿坡里 나폴리 40.85 14.27, Palermo 巴勒摩 팔레르모 38.12 13.36;
CH: Zurich 蘇黎世 취리히 47.38 8.54; DE: Berlin 柏林 베를린 52.52 13.41, Munich 慕尼黑 뮌헨 48.14 11.58,
Frankfurt 法蘭克福 프랑크푸르트 50.11 8.68, Cologne 科隆 쾰른 50.94 6.96, Hamburg 漢堡 함부르크 53.55 9.99;
DK: Copenhagen 哥本哈根 코펜하겐 55.68 12.57; NO: Oslo 奧斯陸 오슬로 59.91 10.75;
SE: Stockholm 斯德哥爾摩 스톡홀름 59.33 18.07; FI: Helsinki 赫爾辛基 헬싱키 60.17 24.94;
NL: Amsterdam 阿姆斯特丹 암스테르담 52.37 4.9; BE: Brussels 布魯塞爾 브뤼셀 50.85 4.35;
FR: Paris 巴黎 파리 48.86 2.35, Lyon 里昂 리옹 45.76 4.84, Marseille 馬賽 마르세유 43.3 5.37,
Bordeaux 波爾多 보르도 44.84 -0.58; GB: London 倫敦 런던 51.51 -0.13, Manchester 曼徹斯特 맨체스터 53.48 -2.24,
Edinburgh 愛丁堡 에든버러 55.95 -3.19; IE: Dublin 都柏林 더블린 53.35 -6.26;
IS: Reykjavik 雷克雅維克 레이캬비크 64.15 -21.94; ES: Madrid 馬德里 마드리드 40.42 -3.7,
Barcelona 巴塞隆納 바르셀로나 41.39 2.17, Valencia 瓦倫西亞 발렌시아 39.47 -0.38, Seville 塞維亞 세비야 37.39 -5.98;
PT: Lisbon 里斯本 리스본 38.72 -9.14, Porto 波多 포르투 41.15 -8.61;
MA: Casablanca 卡薩布蘭加 카사블랑카 33.57 -7.59; DZ: Algiers 阿爾及爾 알제 36.75 3.06;
TN: Tunis 突尼斯 튀니스 36.81 10.18; LY: Tripoli 的黎波里 트리폴리 32.89 13.19; EG: Cairo 開羅 카이로 30.04 31.24,
Alexandria 亞歷山大 알렉산드리아 31.2 29.92; SD: Khartoum 喀土穆 하르툼 15.5 32.56;
ET: Addis Ababa 阿迪斯阿貝巴 아디스아바바 9.03 38.74; KE: Nairobi 奈洛比 나이로비 -1.29 36.82;
TZ: Dar es Salaam 三蘭港 다르에스살람 -6.79 39.21; UG: Kampala 坎帕拉 캄팔라 0.35 32.58;
NG: Lagos 拉哥斯 라고스 6.52 3.38, Abuja 阿布札 아부자 9.08 7.4; GH: Accra 阿克拉 아크라 5.6 -0.19;
CI: Abidjan 阿必尚 아비장 5.36 -4.01; SN: Dakar 達卡 다카르 14.72 -17.47; CD: Kinshasa 金夏沙 킨샤사 -4.44 15.27;
AO: Luanda 魯安達 루안다 -8.84 13.23; ZW: Harare 哈拉雷 하라레 -17.83 31.05;
ZA: Johannesburg 約翰尼斯堡 요하네스버그 -26.2 28.05, Durban 德班 더반 -29.86 31.02,
Cape Town 開普敦 케이프타운 -33.92 18.42; MG: Antananarivo 安塔那那利佛 안타나나리보 -18.88 47.51;
AU: Sydney 雪梨 시드니 -33.87 151.21, Perth 伯斯 퍼스 -31.95 115.86, Adelaide 阿德雷德 애들레이드 -34.93 138.6,
Melbourne 墨爾本 멜버른 -37.81 144.96, Brisbane 布里斯本 브리즈번 -27.47 153.03;
NZ: Auckland 奧克蘭 오클랜드 -36.85 174.76, Wellington 威靈頓 웰링턴 -41.29 174.78;
US: New York 紐約 뉴욕 40.71 -74.01, Honolulu 檀香山 호놀룰루 21.31 -157.86,
Anchorage 安克拉治 앵커리지 61.22 -149.9, Seattle 西雅圖 시애틀 47.61 -122.33,
Portland 波特蘭 포틀랜드 45.52 -122.68, San Francisco 舊金山 샌프란시스코 37.77 -122.42,
Los Angeles 洛杉磯 로스앤젤레스 34.05 -118.24, San Diego 聖地牙哥 샌디에이고 32.72 -117.16,
Las Vegas 拉斯維加斯 라스베이거스 36.17 -115.14, Phoenix 鳳凰城 피닉스 33.45 -112.07,
Salt Lake City 鹽湖城 솔트레이크시티 40.76 -111.89, Denver 丹佛 덴버 39.74 -104.99,
Dallas 達拉斯 댈러스 32.78 -96.8, Houston 休士頓 휴스턴 29.76 -95.37,
Minneapolis 明尼亞波利斯 미니애폴리스 44.98 -93.27, Saint Louis 聖路易 세인트루이스 38.63 -90.2,
Chicago 芝加哥 시카고 41.88 -87.63, Detroit 底特律 디트로이트 42.33 -83.05, Atlanta 亞特蘭大 애틀랜타 33.75 -84.39,
New Orleans 紐奧良 뉴올리언스 29.95 -90.07, Miami 邁阿密 마이애미 25.76 -80.19,
Washington 華盛頓 워싱턴 38.91 -77.04, Boston 波士頓 보스턴 42.36 -71.06; CA: Toronto 多倫多 토론토 43.65 -79.38,
Vancouver 溫哥華 밴쿠버 49.28 -123.12, Calgary 卡加利 캘거리 51.04 -114.07, Winnipeg 溫尼伯 위니펙 49.9 -97.14,
Montreal 蒙特婁 몬트리올 45.5 -73.57; MX: Mexico City 墨西哥城 멕시코시티 19.43 -99.13,
Tijuana 提華納 티후아나 32.51 -117.04, Monterrey 蒙特雷 몬테레이 25.69 -100.32,
Guadalajara 瓜達拉哈拉 과달라하라 20.66 -103.35; CU: Havana 哈瓦那 아바나 23.11 -82.37;
GT: Guatemala City 瓜地馬拉市 과테말라시티 14.63 -90.51; CR: San José 聖荷西 산호세 9.93 -84.09;
PA: Panama City 巴拿馬城 파나마시티 8.98 -79.52; CO: Bogotá 波哥大 보고타 4.71 -74.07,
Medellín 麥德林 메데인 6.24 -75.58; VE: Caracas 卡拉卡斯 카라카스 10.48 -66.9; EC: Quito 基多 키토 -0.18 -78.47;
PE: Lima 利馬 리마 -12.05 -77.04; BR: São Paulo 聖保羅 상파울루 -23.55 -46.63, Manaus 瑪瑙斯 마나우스 -3.12 -60.02,
Recife 勒西菲 헤시피 -8.05 -34.88, Salvador 薩爾瓦多 사우바도르 -12.97 -38.5,
Brasília 巴西利亞 브라질리아 -15.79 -47.88, Rio de Janeiro 里約熱內盧 리우데자네이루 -22.91 -43.17;
PY: Asunción 亞松森 아순시온 -25.26 -57.58; UY: Montevideo 蒙特維多 몬테비데오 -34.9 -56.16;
AR: Buenos Aires 布宜諾斯艾利斯 부에노스아이레스 -34.6 -58.38, Córdoba 哥多華 코르도바 -31.42 -64.18;
CL: Santiago 聖地亞哥 산티아고 -33.45 -70.67; BO: La Paz 拉巴斯 라파스 -16.5 -68.15`;

/**
 * One entry of the table, parsed once when this module loads. `drawTile.ts` turns the coordinates
 * into a point on its map and picks one of the three names as the label.
 */
export interface City {
  /**
   * In English, and the only name that may contain spaces, as in "Ho Chi Minh City". It is also
   * the fallback for languages without a column of their own.
   */
  name: string;
  /**
   * In traditional characters. It must be written without spaces, since the parser takes exactly
   * one word for it.
   */
  zh: string;
  /**
   * One word too, even where the English name has several: Kuwait City is 쿠웨이트시티. A space here
   * would shift the words before it to the left, so that part of the Chinese name ended up in
   * `name`.
   */
  ko: string;
  /** By its code. */
  country: string;
  /**
   * In degrees, negative south of the equator: Sydney has -33.87. The map limits it to 85 degrees
   * either way before projecting it.
   */
  latitude: number;
  /**
   * In degrees, negative west of Greenwich. The map puts -180 at its left edge and 0 in the
   * middle, so Honolulu with -157.86 lies at about 15.7 of 256.
   */
  longitude: number;
}

/** The cities that shine at night. */
export const cities: readonly City[] = table.split(';').flatMap((land) => {
  // Semicolons separate the countries, and a colon separates a country's code from its cities, so
  // neither sign may occur in a name. The last country must not end with a semicolon: the empty
  // piece after it would still yield one city, without names and with NaN as its coordinates.
  // Flattening keeps the table's order, so the cities of a country stay together, the greatest
  // first.
  const [country = '', places = ''] = land.split(':');
  // Commas separate the cities, so numbers need a point for their decimals. The table may break
  // its lines after a comma, but not within a city, because the dot in the pattern below matches
  // no line break. Trimming removes the break or space that is left before a city.
  return places.split(',').map((place) => {
    // The first group is greedy and takes as many words as it can, which leaves exactly one word
    // for each of the other four. "Da Nang 峴港 다낭 16.05 108.2" thus gives "Da Nang", "峴港", "다낭",
    // "16.05" and "108.2". The skipped first element is the whole match. An entry with fewer than
    // five words doesn't match: its names become empty and its coordinates undefined, which
    // `Number` turns into NaN.
    const [, name = '', zh = '', ko = '', latitude, longitude] =
      /^(.+) (.+) (.+) (.+) (.+)$/.exec(place.trim()) ?? [];
    // The code still has the space or line break that followed the previous semicolon, so it is
    // trimmed as well; otherwise Hong Kong's would be " HK". The coordinates are texts up to here,
    // and `Number` also reads those with a sign or without decimals, such as "-0.58" and "67".
    return {
      name,
      zh,
      ko,
      country: country.trim(),
      latitude: Number(latitude),
      longitude: Number(longitude),
    };
  });
});

/** The city's name in this language, or in English. */
export function cityName({ name, zh, ko }: City, language: string): string {
  // Compares only the start of the tag, so "zh-TW" and "zh-CN" both get the same traditional name.
  // The comparison is case-sensitive and expects the language in small letters.
  if (language.startsWith('zh')) return zh;
  // Tags such as "en-US" or "ja", and an empty one, end up with the English name. `drawTile.ts`
  // calls this once for each city as it loads, so its labels keep the language of that moment.
  return language.startsWith('ko') ? ko : name;
}
