import { tour } from '@test/tour/Stop';

export default tour({ see: 'RED_BAG_POP_VIEW' });
