/*
 * Shows the shared country welcome with shu's flag and words.
 */
import { CountryWelcome } from '@/modules/guide/CountryWelcome';

export default <CountryWelcome country="shu" flag="d696" words="都跟紧喽！俺大哥家管饭！" />;
