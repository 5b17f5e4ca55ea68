import { deploymentSettings } from '../../deployment_settings';
import { HttpService } from '../../services/http_service';

const { backEnds, contents, websites } = deploymentSettings;
const ownAddresses = [backEnds, contents, websites].flatMap((hosts) => Object.values(hosts));

/** Other people's pictures come over a secure connection; our own hosts say themselves how they are reached. */
export const pictureAddress = (address: string): string =>
  ownAddresses.some((own) => address.startsWith(`${own}/`))
    ? address.replaceAll(' ', '%20')
    : HttpService.instance().convertToSecureUrl(address);
