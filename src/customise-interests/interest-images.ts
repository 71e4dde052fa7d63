import sportsIcon from '@/assets/profile/active-ageing.png';
import sportsActiveIcon from '@/assets/profile/active-ageing-selected.png';
import techIcon from '@/assets/profile/assistive-technology.png';
import environmentIcon from '@/assets/profile/environment.png';
import financesIcon from '@/assets/profile/financial-planning.png';
import healthIcon from '@/assets/profile/health.png';
import healthActiveIcon from '@/assets/profile/health-selected.png';
import heritageIcon from '@/assets/profile/heritage.png';
import housingIcon from '@/assets/profile/housing.png';
import jobEconIcon from '@/assets/profile/jobs-and-economy.png';
import educationIcon from '@/assets/profile/kindergarten.png';
import familyCommunityIcon from '@/assets/profile/parenting.png';
import publicSafetyIcon from '@/assets/profile/public-safety.png';
import benefitsIcon from '@/assets/profile/scheme-subsidies.png';
import transportTravelIcon from '@/assets/profile/transportation.png';

export const customiseNewInterestsImages = {
  benefitsIcon,
  educationIcon,
  environmentIcon,
  familyCommunityIcon,
  financesIcon,
  healthIcon,
  healthActiveIcon,
  heritageIcon,
  housingIcon,
  jobEconIcon,
  publicSafetyIcon,
  sportsIcon,
  sportsActiveIcon,
  techIcon,
  transportTravelIcon,
};
