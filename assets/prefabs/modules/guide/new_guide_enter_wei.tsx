import { CountryWelcome } from '@/modules/guide/CountryWelcome';

export default <CountryWelcome country="wei" flag="d697" words="都跟上。今夜不会再有火光。" />;
