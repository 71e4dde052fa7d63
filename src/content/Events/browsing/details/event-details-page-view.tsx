import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Accordion, AlertBox, Button, Text, type Theme, ThemeSelector, ViewStyles } from '@/design-system';
import { PageContainer } from '@/navigation/helpers/page-container';
import { ContactItem } from '@/shared/widgets/contact-item';
import type { EventAvailability } from '../../event-availability';
import type { EventDetailPage, translationSelector } from '../../event-detail-selectors';
import type { ContactLabel, EventSessionLabel, EventSessionView, EventVenueCondition } from '../../event-venue-view';
import { SessionInfo } from '../session-info';
import { CtaFooter } from './cta-footer';
import { Location } from './location';

interface TitleProps {
  theme?: Theme;
  title: string;
  summary?: string;
  specialInstructions: readonly string[];
  specialInstructionLabels: string;
}

export function Title({ theme, title, summary, specialInstructions, specialInstructionLabels }: TitleProps) {
  return (
    <View>
      <Text.H2 theme={theme} accessibilityRole="header" style={styles.title}>
        {title}
      </Text.H2>
      <Text.H4 theme={theme} weight="regular">
        {summary}
      </Text.H4>
      {specialInstructions.length > 0 && (
        <Text.H4 theme={theme} weight="bold" style={styles.important}>
          {specialInstructionLabels}
        </Text.H4>
      )}
      {specialInstructions.map((instruction) => (
        <Text.H4 key={instruction} theme={theme} weight="regular">
          {instruction}
        </Text.H4>
      ))}
    </View>
  );
}

interface SessionsProps {
  theme?: Theme;
  sessionLabels: readonly EventSessionLabel[];
  timingLabel: string;
  availabilityInfo: EventAvailability['availabilityInfo'];
}

export function Sessions({ theme, sessionLabels, timingLabel, availabilityInfo }: SessionsProps) {
  const { Background, Border } = ThemeSelector.getThemeStyle(theme).ViewColors.Page.Primary;
  return (
    <Accordion
      theme={theme}
      title={timingLabel}
      accessibilityLabel={timingLabel}
      collapsed={false}
      selectorStyle={[styles.flat, { backgroundColor: Background }]}
    >
      <View style={styles.sessions}>
        {sessionLabels.map((label, index) => (
          <View key={label.sessionId ?? index}>
            {index > 0 && <View style={[styles.dashed, { borderColor: Border }]} />}
            <SessionInfo
              theme={theme}
              sessionLabel={label}
              availability={availabilityInfo.find(({ sessionId }) => sessionId && sessionId === label.sessionId)}
              index={index}
            />
          </View>
        ))}
      </View>
    </Accordion>
  );
}

interface ContactDetailsProps {
  theme?: Theme;
  phones?: readonly ContactLabel[];
  emails?: readonly ContactLabel[];
  contactLabel: string;
}

export function ContactDetails({ theme, phones = [], emails = [], contactLabel }: ContactDetailsProps) {
  const items = (type: 'phone' | 'email', contacts: readonly ContactLabel[]) =>
    contacts.map(({ contact, contactSuffix }, index) => (
      <ContactItem
        key={`${contact} ${contactSuffix}`}
        theme={theme}
        type={type}
        contact={contact}
        contactSuffix={contactSuffix}
        icon={index === 0}
      />
    ));
  return (
    <View>
      <Text.H4 theme={theme} accessibilityRole="header" style={styles.heading}>
        {contactLabel}
      </Text.H4>
      {items('phone', phones)}
      {items('email', emails)}
    </View>
  );
}

/** A section of the page. With `isApart`, there is a line above it. */
function Block({ theme, isApart = true, children }: { theme?: Theme; isApart?: boolean; children: ReactNode }) {
  const { Border } = ThemeSelector.getThemeStyle(theme).ViewColors.Page.Secondary;
  return (
    <>
      {isApart && <View style={[styles.divider, { backgroundColor: Border }]} />}
      <View style={styles.block}>{children}</View>
    </>
  );
}

interface EventDetailsPageViewProps {
  theme?: Theme;
  eventDetail: EventDetailPage;
  eventVenueCondition: EventVenueCondition;
  translation: ReturnType<typeof translationSelector>;
  availability: EventAvailability;
  handleRegister: () => void;
  handleLocationOnPress: () => void;
  handleAddToCalendar: (session: EventSessionView) => void;
  openEventExternalLinkHandler: () => void;
}

/** The details of an event at one venue. */
export function EventDetailsPageView(props: EventDetailsPageViewProps) {
  const { theme, eventDetail, eventVenueCondition: condition, translation, availability } = props;
  const { venue, specialInstructions, sessionLabels, phoneLabels, emailLabels, eventSessions } = eventDetail.eventVenue;
  const { availabilityInfo, registerButton, shouldShowAvailability } = availability;
  return (
    <View style={styles.page}>
      <PageContainer theme={theme} testID="event-details">
        <Block theme={theme} isApart={false}>
          <Title
            theme={theme}
            title={eventDetail.title}
            summary={eventDetail.summary}
            specialInstructions={specialInstructions}
            specialInstructionLabels={translation.importantLabel}
          />
        </Block>
        <Block theme={theme}>
          <Location
            theme={theme}
            venue={venue}
            onPress={props.handleLocationOnPress}
            locationLabel={translation.locationLabel}
            viewOnMapLabel={translation.viewOnMapLabel}
          />
        </Block>
        {condition.hasCommonDetails && (
          <Block theme={theme}>
            <Text.H4 theme={theme} accessibilityRole="header" style={styles.heading}>
              {translation.programmeLabel}
            </Text.H4>
            <SessionInfo
              theme={theme}
              sessionLabel={condition.sessionLabels}
              availability={condition.hasMultipleSession ? undefined : availabilityInfo[0]}
              index="common"
            />
          </Block>
        )}
        {condition.hasExcludedDates && (
          <Block theme={theme} isApart={false}>
            <AlertBox theme={theme} type="warning">
              <Text.H5 theme={theme}>{translation.eventExclusiveLabel}</Text.H5>
            </AlertBox>
          </Block>
        )}
        {condition.hasMultipleSession && (
          <Block theme={theme}>
            <Sessions
              theme={theme}
              sessionLabels={sessionLabels}
              timingLabel={translation.timingLabel}
              availabilityInfo={availabilityInfo}
            />
          </Block>
        )}
        {shouldShowAvailability && registerButton.isAvailable && (
          <Block theme={theme}>
            <Button theme={theme} title={registerButton.text} testID="register-button" onPress={props.handleRegister} />
          </Block>
        )}
        {condition.hasContactDetail && (
          <Block theme={theme}>
            <ContactDetails
              theme={theme}
              phones={phoneLabels}
              emails={emailLabels}
              contactLabel={translation.contactLabel}
            />
          </Block>
        )}
      </PageContainer>
      <CtaFooter
        theme={theme}
        sessions={eventSessions}
        isVariousTimings={condition.hasMultipleSession}
        showFindOutMore={condition.hasDetailsUrl}
        onPressAddToCalendar={props.handleAddToCalendar}
        onPressFindOutMore={props.openEventExternalLinkHandler}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, overflow: 'hidden' },
  block: { marginBottom: 24 },
  divider: { ...ViewStyles.FullWidth, height: 1, marginBottom: 24 },
  title: { marginBottom: 8 },
  heading: { marginBottom: 16 },
  important: { marginTop: 16 },
  flat: { borderTopWidth: 0, borderBottomWidth: 0, paddingTop: 0 },
  sessions: { paddingHorizontal: ViewStyles.Page.paddingHorizontal, paddingTop: 8 },
  dashed: { borderTopWidth: 1, borderStyle: 'dashed', marginTop: 8, marginBottom: 16 },
});
