/*
 * Declares a tour stop for the `MODULE_VITALITY` tab, without further steps.
 */
import { tour } from '@test/tour/Stop';

export default tour({ tab: 'MODULE_VITALITY' });
