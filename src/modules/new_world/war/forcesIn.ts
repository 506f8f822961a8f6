import type { Answers } from '@/network/protocol/Protocol';

export type CityPlayers = Answers['S_2_C_NEWWORLD_CITY_PLAYER_INFO_REFRESH'];

/** Number of each country's troops in a city, by country id; country 0 never fights. */
export const forcesIn = ({ shu_num, wu_num, wei_num }: CityPlayers): number[] => [
  0,
  shu_num,
  wu_num,
  wei_num,
];

/** Countries with troops in a city that do not own it. */
export const attackersOf = (city: CityPlayers): number[] =>
  [...forcesIn(city).entries()].flatMap(([country, count]) =>
    count > 0 && country !== city.country_id ? country : [],
  );
