import { CountryWelcome } from '@/modules/guide/CountryWelcome';

export default (
  <CountryWelcome
    name="new_guide_enter_wei"
    country="曹魏"
    lord="caocao"
    flag="d697"
    lines={['周公吐哺，天下归心。', '愿随主公扫平群雄，一统山河。']}
  />
);
