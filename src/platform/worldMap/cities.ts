/** The cities of each country, the greatest first, with their latitude and longitude. */
const table = `
TW: Taipei 25.04 121.56, Hsinchu 24.8 120.97, Taichung 24.15 120.67, Tainan 22.99 120.21, Kaohsiung 22.63 120.3,
Hualien 23.99 121.6, Taitung 22.76 121.14; HK: Hong Kong 22.32 114.17; MO: Macau 22.2 113.54; CN: Beijing 39.9 116.41,
Shanghai 31.23 121.47, Guangzhou 23.13 113.26, Xiamen 24.48 118.09, Fuzhou 26.07 119.3, Hangzhou 30.27 120.15,
Nanjing 32.06 118.8, Wuhan 30.59 114.31, Chengdu 30.57 104.07, Chongqing 29.56 106.55, Xi'an 34.34 108.94,
Tianjin 39.08 117.2, Qingdao 36.07 120.38, Shenyang 41.8 123.43, Harbin 45.8 126.53, Kunming 25.04 102.72,
Lhasa 29.65 91.14, Urumqi 43.83 87.62, Shenzhen 22.54 114.06; MN: Ulaanbaatar 47.89 106.91; KR: Seoul 37.57 126.98,
Incheon 37.46 126.71, Daejeon 36.35 127.38, Daegu 35.87 128.6, Gwangju 35.16 126.85, Busan 35.18 129.08,
Jeju 33.5 126.53; KP: Pyongyang 39.04 125.76; JP: Tokyo 35.68 139.69, Yokohama 35.44 139.64, Nagoya 35.18 136.91,
Kyoto 35.01 135.77, Osaka 34.69 135.5, Hiroshima 34.39 132.46, Fukuoka 33.59 130.4, Sendai 38.27 140.87,
Sapporo 43.06 141.35, Naha 26.21 127.68; PH: Manila 14.6 120.98, Cebu 10.32 123.89, Davao 7.19 125.46;
VN: Hanoi 21.03 105.85, Da Nang 16.05 108.2, Ho Chi Minh City 10.82 106.63; KH: Phnom Penh 11.56 104.92;
LA: Vientiane 17.98 102.63; TH: Bangkok 13.76 100.5, Chiang Mai 18.79 98.99, Phuket 7.88 98.39; MM: Yangon 16.87 96.2;
MY: Kuala Lumpur 3.14 101.69, Penang 5.41 100.33, Johor Bahru 1.49 103.74, Kuching 1.55 110.36,
Kota Kinabalu 5.98 116.07; SG: Singapore 1.35 103.82; ID: Jakarta -6.21 106.85, Bandung -6.92 107.62,
Surabaya -7.26 112.75, Denpasar -8.65 115.22, Medan 3.6 98.67, Makassar -5.15 119.43; IN: Delhi 28.61 77.21,
Mumbai 19.08 72.88, Bengaluru 12.97 77.59, Chennai 13.08 80.27, Kolkata 22.57 88.36, Hyderabad 17.39 78.49;
NP: Kathmandu 27.72 85.32; BD: Dhaka 23.81 90.41; LK: Colombo 6.93 79.86; PK: Karachi 24.86 67, Lahore 31.55 74.34;
AF: Kabul 34.56 69.21; UZ: Tashkent 41.3 69.24; KZ: Almaty 43.24 76.89; IR: Tehran 35.69 51.39, Isfahan 32.65 51.67,
Shiraz 29.59 52.58, Mashhad 36.26 59.62; IQ: Baghdad 33.32 44.37, Basra 30.51 47.78; KW: Kuwait City 29.38 47.98;
SA: Riyadh 24.71 46.68, Jeddah 21.49 39.19, Mecca 21.39 39.86, Dammam 26.42 50.09; QA: Doha 25.29 51.53;
AE: Dubai 25.2 55.27, Abu Dhabi 24.45 54.38; OM: Muscat 23.59 58.41; YE: Sanaa 15.37 44.19; JO: Amman 31.96 35.95;
IL: Tel Aviv 32.09 34.78, Jerusalem 31.77 35.21; LB: Beirut 33.89 35.5; SY: Damascus 33.51 36.28, Aleppo 36.2 37.13;
TR: Istanbul 41.01 28.98, Ankara 39.93 32.86, Izmir 38.42 27.14, Antalya 36.9 30.71; GE: Tbilisi 41.72 44.79;
AZ: Baku 40.41 49.87; RU: Moscow 55.76 37.62, Saint Petersburg 59.93 30.34, Kazan 55.8 49.11, Yekaterinburg 56.84 60.61,
Novosibirsk 55.03 82.92, Vladivostok 43.12 131.89; UA: Kyiv 50.45 30.52, Odesa 46.48 30.73; PL: Warsaw 52.23 21.01;
CZ: Prague 50.08 14.44; HU: Budapest 47.5 19.04; AT: Vienna 48.21 16.37; RO: Bucharest 44.43 26.1; BG: Sofia 42.7 23.32;
RS: Belgrade 44.79 20.45; GR: Athens 37.98 23.73; IT: Rome 41.9 12.5, Milan 45.46 9.19, Naples 40.85 14.27,
Palermo 38.12 13.36; CH: Zurich 47.38 8.54; DE: Berlin 52.52 13.41, Munich 48.14 11.58, Frankfurt 50.11 8.68,
Cologne 50.94 6.96, Hamburg 53.55 9.99; DK: Copenhagen 55.68 12.57; NO: Oslo 59.91 10.75; SE: Stockholm 59.33 18.07;
FI: Helsinki 60.17 24.94; NL: Amsterdam 52.37 4.9; BE: Brussels 50.85 4.35; FR: Paris 48.86 2.35, Lyon 45.76 4.84,
Marseille 43.3 5.37, Bordeaux 44.84 -0.58; GB: London 51.51 -0.13, Manchester 53.48 -2.24, Edinburgh 55.95 -3.19;
IE: Dublin 53.35 -6.26; IS: Reykjavik 64.15 -21.94; ES: Madrid 40.42 -3.7, Barcelona 41.39 2.17, Valencia 39.47 -0.38,
Seville 37.39 -5.98; PT: Lisbon 38.72 -9.14, Porto 41.15 -8.61; MA: Casablanca 33.57 -7.59; DZ: Algiers 36.75 3.06;
TN: Tunis 36.81 10.18; LY: Tripoli 32.89 13.19; EG: Cairo 30.04 31.24, Alexandria 31.2 29.92; SD: Khartoum 15.5 32.56;
ET: Addis Ababa 9.03 38.74; KE: Nairobi -1.29 36.82; TZ: Dar es Salaam -6.79 39.21; UG: Kampala 0.35 32.58;
NG: Lagos 6.52 3.38, Abuja 9.08 7.4; GH: Accra 5.6 -0.19; CI: Abidjan 5.36 -4.01; SN: Dakar 14.72 -17.47;
CD: Kinshasa -4.44 15.27; AO: Luanda -8.84 13.23; ZW: Harare -17.83 31.05; ZA: Johannesburg -26.2 28.05,
Durban -29.86 31.02, Cape Town -33.92 18.42; MG: Antananarivo -18.88 47.51; AU: Sydney -33.87 151.21,
Perth -31.95 115.86, Adelaide -34.93 138.6, Melbourne -37.81 144.96, Brisbane -27.47 153.03; NZ: Auckland -36.85 174.76,
Wellington -41.29 174.78; US: New York 40.71 -74.01, Honolulu 21.31 -157.86, Anchorage 61.22 -149.9,
Seattle 47.61 -122.33, Portland 45.52 -122.68, San Francisco 37.77 -122.42, Los Angeles 34.05 -118.24,
San Diego 32.72 -117.16, Las Vegas 36.17 -115.14, Phoenix 33.45 -112.07, Salt Lake City 40.76 -111.89,
Denver 39.74 -104.99, Dallas 32.78 -96.8, Houston 29.76 -95.37, Minneapolis 44.98 -93.27, Saint Louis 38.63 -90.2,
Chicago 41.88 -87.63, Detroit 42.33 -83.05, Atlanta 33.75 -84.39, New Orleans 29.95 -90.07, Miami 25.76 -80.19,
Washington 38.91 -77.04, Boston 42.36 -71.06; CA: Toronto 43.65 -79.38, Vancouver 49.28 -123.12, Calgary 51.04 -114.07,
Winnipeg 49.9 -97.14, Montreal 45.5 -73.57; MX: Mexico City 19.43 -99.13, Tijuana 32.51 -117.04,
Monterrey 25.69 -100.32, Guadalajara 20.66 -103.35; CU: Havana 23.11 -82.37; GT: Guatemala City 14.63 -90.51;
CR: San José 9.93 -84.09; PA: Panama City 8.98 -79.52; CO: Bogotá 4.71 -74.07, Medellín 6.24 -75.58;
VE: Caracas 10.48 -66.9; EC: Quito -0.18 -78.47; PE: Lima -12.05 -77.04; BR: São Paulo -23.55 -46.63,
Manaus -3.12 -60.02, Recife -8.05 -34.88, Salvador -12.97 -38.5, Brasília -15.79 -47.88, Rio de Janeiro -22.91 -43.17;
PY: Asunción -25.26 -57.58; UY: Montevideo -34.9 -56.16; AR: Buenos Aires -34.6 -58.38, Córdoba -31.42 -64.18;
CL: Santiago -33.45 -70.67; BO: La Paz -16.5 -68.15`;

export interface City {
  name: string;
  /** By its code. */
  country: string;
  latitude: number;
  longitude: number;
}

/** The cities that shine at night. */
export const cities: readonly City[] = table.split(';').flatMap((land) => {
  const [country = '', places = ''] = land.split(':');
  return places.split(',').map((place) => {
    const [, name = '', latitude, longitude] = /^(.+) (.+) (.+)$/.exec(place.trim()) ?? [];
    return {
      name,
      country: country.trim(),
      latitude: Number(latitude),
      longitude: Number(longitude),
    };
  });
});
