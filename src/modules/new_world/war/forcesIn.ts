import type { Answers } from '@/network/protocol/Protocol';

export type CityPlayers = Answers['S_2_C_NEWWORLD_CITY_PLAYER_INFO_REFRESH'];

/** How many of each country are in a city, by the country's number; those of country 0 never fight. */
export const forcesIn = ({ shu_num, wu_num, wei_num }: CityPlayers): number[] => [
  0,
  shu_num,
  wu_num,
  wei_num,
];

/** The countries with somebody in the city that do not hold it. */
export const attackersOf = (city: CityPlayers): number[] =>
  [...forcesIn(city).entries()].flatMap(([country, count]) =>
    count > 0 && country !== city.country_id ? country : [],
  );
