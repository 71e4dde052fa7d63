import CrossAccent from '@/assets/design-system/button/ic-cross-accentdark1.png';
import CancelFormIcon from '@/assets/design-system/button/ic-cross-form-input.png';
import CrossGrey from '@/assets/design-system/button/ic-cross-grey.png';
import CrossWhite from '@/assets/design-system/button/ic-cross-white.png';
import Refresh from '@/assets/design-system/button/ic-refresh.png';
import Search from '@/assets/design-system/button/ic-search.png';
import SearchDisabled from '@/assets/design-system/button/ic-search-disabled.png';
import ForwardDisabled from '@/assets/design-system/button/ic-web-nav-advance-arrow.png';
import ForwardActive from '@/assets/design-system/button/ic-web-nav-advance-arrow-active.png';
import BackDisabled from '@/assets/design-system/button/ic-web-nav-back-arrow.png';
import BackActive from '@/assets/design-system/button/ic-web-nav-back-arrow-active.png';
import Calendar from '@/assets/design-system/card/ic-calendar.png';
import CalendarGrey from '@/assets/design-system/card/ic-calendar-grey.png';
import Clock from '@/assets/design-system/card/ic-clock.png';
import ClockGrey from '@/assets/design-system/card/ic-clock-grey.png';
import Language from '@/assets/design-system/card/ic-language.png';
import LanguageGrey from '@/assets/design-system/card/ic-language-grey.png';
import LocationPin from '@/assets/design-system/card/ic-location-pin.png';
import LocationPinDarkGrey from '@/assets/design-system/card/ic-location-pin-darkgrey.png';
import LocationPinGrey from '@/assets/design-system/card/ic-location-pin-grey.png';
import Mail from '@/assets/design-system/card/ic-mail.png';
import MailGrey from '@/assets/design-system/card/ic-mail-grey.png';
import Phone from '@/assets/design-system/card/ic-phone.png';
import PhoneGrey from '@/assets/design-system/card/ic-phone-grey.png';
import Ticket from '@/assets/design-system/card/ic-ticket.png';
import TicketGrey from '@/assets/design-system/card/ic-ticket-grey.png';
import Users from '@/assets/design-system/card/ic-users.png';
import UsersGrey from '@/assets/design-system/card/ic-users-grey.png';
import LockIcon from '@/assets/design-system/families/ic-lock.png';
import NewbornIcon from '@/assets/design-system/families/img-service-newborn.png';
import Check from '@/assets/design-system/form/ic-check.png';
import NoLineIcon from '@/assets/design-system/selector/icon-no-line.png';
import NoReverseIcon from '@/assets/design-system/selector/icon-no-reverse.png';
import YesLineIcon from '@/assets/design-system/selector/icon-yes-line.png';
import YesReverseIcon from '@/assets/design-system/selector/icon-yes-reverse.png';
import FilterIcon from '@/assets/design-system/toolbar/ic-filter.png';
import FilterIcon_Blue from '@/assets/design-system/toolbar/ic-filter-blue.png';
import TransactionError from '@/assets/design-system/transaction/error.png';
import Processing from '@/assets/design-system/transaction/processing.png';
import Success from '@/assets/design-system/transaction/success.png';
import Warning from '@/assets/design-system/transaction/warning.png';

/** Icons that are images, not characters of an icon font. */
export const Icons = {
  Button: {
    PrimaryIcon: CrossAccent,
    SecondaryIcon: CrossGrey,
    TertiaryIcon: CrossWhite,
    CancelFormIcon,
  },
  Card: {
    Active: {
      DateIcon: Calendar,
      TimeIcon: Clock,
      LanguageIcon: Language,
      LocationIcon: LocationPin,
      LocationDarkGreyIcon: LocationPinDarkGrey,
      MailIcon: Mail,
      PhoneIcon: Phone,
      PriceIcon: Ticket,
      AvailabilityIcon: Users,
    },
    Disabled: {
      DateIcon: CalendarGrey,
      TimeIcon: ClockGrey,
      LanguageIcon: LanguageGrey,
      LocationIcon: LocationPinGrey,
      LocationDarkGreyIcon: LocationPinGrey,
      MailIcon: MailGrey,
      PhoneIcon: PhoneGrey,
      PriceIcon: TicketGrey,
      AvailabilityIcon: UsersGrey,
    },
  },
  Families: { LockIcon, NewbornIcon },
  Form: { Check },
  Navbar: { BackActive, BackDisabled, ForwardActive, ForwardDisabled, Refresh, Search, SearchDisabled },
  Selector: { YesLineIcon, YesReverseIcon, NoLineIcon, NoReverseIcon },
  Toolbar: { FilterIcon, FilterIcon_Blue },
  Transaction: { Processing, Success, Warning, Error: TransactionError },
};
