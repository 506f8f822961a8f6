import { tour } from '@test/tour/Stop';

export default tour({ tab: 'MOUDLE_UNDERLINGS' });
