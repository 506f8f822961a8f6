import type { List } from '../paint/List';

/** The beacons of the battles of corps, the board on which their members sign up, and the field. */
export default {
  pictures: {
    'ui/scenes/beacons': ['{ridges,spark,watch}', 'beacon/{city,farm,mine}/{cold,smoking,burning}'],
    'ui/scenes/corps_battle': [
      '{land,own,clash}',
      'idle/{attackers,defenders}/{spear,sword}',
      'champion/{attackers,defenders}/{waits,strikes,missing}',
      'sign/{time,attack,defence,dragon,tiger,bird,turtle}',
    ],
    'ui/scenes/corps_muster': [
      '{yard,clerk,gap,empty}',
      'tablet/{plain,own,chosen,bare}',
      'member/{0,1,2,3,4,5,6,7}',
      'prize/{city,mine}',
    ],
  },
} satisfies List;
