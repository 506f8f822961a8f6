import { CommonHead } from '@/modules/common_ui/CommonHead';

/** The head bar by itself, for windows that load it. */
export default <CommonHead />;
