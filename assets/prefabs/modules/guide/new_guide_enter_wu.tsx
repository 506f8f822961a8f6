import { CountryWelcome } from '@/modules/guide/CountryWelcome';

export default (
  <CountryWelcome
    name="new_guide_enter_wu"
    country="东吴"
    lord="sunquan"
    flag="d698"
    lines={['坐断东南，战未曾休。', '愿随主公据守江东，问鼎中原。']}
  />
);
