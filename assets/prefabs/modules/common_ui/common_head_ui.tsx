import { CommonHead } from '@/core/common/CommonHead';

/** The head bar by itself, for windows that load it. */
export default <CommonHead />;
