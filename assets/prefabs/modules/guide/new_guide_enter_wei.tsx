/*
 * Shows the shared country welcome with wei's flag and words.
 */
import { CountryWelcome } from '@/modules/guide/CountryWelcome';

export default <CountryWelcome country="wei" flag="d697" words="跟上。今夜再不见火光。" />;
