import { webService } from '../service';

/** The maker's management server: its notice board closes the game while there is a notice on it. */
export default webService(({ show }) => {
  show('/rest/zolh5/', () => JSON.stringify({ data: [] }));
});
