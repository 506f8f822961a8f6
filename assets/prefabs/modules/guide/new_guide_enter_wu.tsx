/*
 * Shows the shared country welcome with wu's flag and words.
 */
import { CountryWelcome } from '@/modules/guide/CountryWelcome';

export default <CountryWelcome country="wu" flag="d698" words="慢些走，城门给诸位留着。" />;
