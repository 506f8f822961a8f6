import { CountryWelcome } from '@/modules/guide/CountryWelcome';

export default (
  <CountryWelcome
    name="new_guide_enter_shu"
    country="蜀汉"
    lord="liubei"
    flag="d696"
    lines={['桃园一诺，生死同心。', '愿随主公匡扶汉室，还天下以太平。']}
  />
);
