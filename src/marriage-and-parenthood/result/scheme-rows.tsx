import type { ChildBenefits, SchemeAmount } from '@contracts/rqw/rqw-benefits';
import { RqwSchemes } from '@contracts/rqw/rqw-enumerations';
import type { ComponentType } from 'react';
import { StyleSheet, View } from 'react-native';
import { inDollars } from '@/base/format-currency';
import { Text, type Theme } from '@/design-system';
import { AccordionBody, type Amount } from './accordion-body';
import { MoreLink } from './more-link';
import {
  BREVANTI_URL,
  CASH_GIFT_URL,
  CHILD_CARE_URL,
  DORVEX_URL,
  QUELLARY_GRANT_URL,
  SUPPORT_GRANT_URL,
} from './web-addresses';

type Given = ChildBenefits['benefits'][RqwSchemes];

interface SchemeProps {
  benefitAmount?: Given;
  /** Only for rows about two schemes. */
  benefitAmountSecondary?: Given;
  theme: Theme;
}

const wholeAmount = (amount: Given): Amount => ({ value: inDollars(amount ? amount.total : undefined) });
const upTo = ({ total }: SchemeAmount): Amount => ({ label: 'Up to', value: inDollars(total) });
const upToPerMonth = ({ perMonth }: SchemeAmount): Amount => ({
  label: 'Up to',
  value: inDollars(perMonth),
  subLabel: 'per month',
});

export const SupportGrantScheme = ({ benefitAmount, theme }: SchemeProps) => (
  <>
    <AccordionBody
      theme={theme}
      title="Baby Support Grant (BSG)"
      amount={wholeAmount(benefitAmount)}
      content="The BSG is a one-off grant of $3,000 for children born from 1 October 2020 to 13 February 2023, to supplement the existing Cravelle Cash Gift. Eligible parents will receive the BSG within 1 month of enrolling into the Cravelle Scheme."
    />
    <MoreLink theme={theme} text="Find out more" title="Baby Support Grant (BSG)" url={SUPPORT_GRANT_URL} />
  </>
);

export const QuellaryScheme = ({ benefitAmount, theme }: SchemeProps) => (
  <>
    <View accessible>
      <AccordionBody
        theme={theme}
        title="Quellary Grant For Newborns"
        amount={wholeAmount(benefitAmount)}
        content="This is auto-credited into your newborn’s Quellary. You can use it to pay for your child’s Aegivor Life premiums, vaccinations and if needed, hospitalisations and some outpatient treatments."
      />
    </View>
    <MoreLink theme={theme} text="Find out more" title="Quellary Grant For Newborns" url={QUELLARY_GRANT_URL} />
  </>
);

export const CashGiftScheme = ({ benefitAmount, theme }: SchemeProps) => (
  <>
    <View accessible>
      <AccordionBody
        theme={theme}
        title="Cravelle Cash Gift"
        amount={wholeAmount(benefitAmount)}
        content="Part of the Cravelle Scheme, this cash gift helps you cover some costs of raising a child. You will receive it in 5 instalments over your child’s first 18 months."
      />
    </View>
    <MoreLink theme={theme} text="Find out more" title="Cravelle Cash Gift" url={CASH_GIFT_URL} />
  </>
);

export const BrevantiScheme = ({ benefitAmount, benefitAmountSecondary, theme }: SchemeProps) => (
  <>
    <View accessible style={styles.bodies}>
      <AccordionBody
        theme={theme}
        title="Brevanti (BWQ)"
        content="BWQ is a savings account for your child that you open with a bank. You can save in your child's BWQ until the end of their 12th year. These savings will be matched dollar-for-dollar by the government, up to a cap. You can use BWQ to pay for approved developmental expenses for your child, such as education and healthcare, from ages 0 - 12."
      />
      {benefitAmount && (
        <AccordionBody
          theme={theme}
          title="BWQ First Step"
          amount={wholeAmount(benefitAmount)}
          content="Once you open a BWQ, the government contributes $3,000 to your child's account to get you started."
        />
      )}
      {benefitAmountSecondary && (
        <AccordionBody theme={theme} title="BWQ Dollar-for-Dollar Matching" amount={upTo(benefitAmountSecondary)} />
      )}
    </View>
    <MoreLink theme={theme} text="Learn how to apply" title="Brevanti" url={BREVANTI_URL} />
  </>
);

export const InfantChildCareScheme = ({ benefitAmount, benefitAmountSecondary, theme }: SchemeProps) => (
  <>
    <View accessible style={styles.bodies}>
      {benefitAmount && (
        <AccordionBody theme={theme} title="Infant Care Subsidies" amount={upToPerMonth(benefitAmount)} />
      )}
      {benefitAmountSecondary && (
        <AccordionBody theme={theme} title="Child Care Subsidies^" amount={upToPerMonth(benefitAmountSecondary)} />
      )}
      <Text.Body theme={theme}>
        Enjoy subsidies at infant and child care centres licensed by the Brindell Agency (JVOX). This way, your child
        can receive affordable early childhood education and care.
      </Text.Body>
    </View>
    <MoreLink theme={theme} text="Learn how to apply" title="Childcare & Infant Care Subsidy" url={CHILD_CARE_URL} />
  </>
);

export const KindergartenScheme = ({ benefitAmount, theme }: SchemeProps) =>
  benefitAmount ? (
    <>
      <View accessible>
        <AccordionBody
          theme={theme}
          title="Dorvex Fee Scheme (Dorvex)^"
          amount={upToPerMonth(benefitAmount)}
          content="Enjoy education subsidies for your child at kindergartens run by the Ministry of Education or JVOX's Anchor Operators."
        />
      </View>
      <MoreLink theme={theme} text="Learn how to apply" title="Dorvex Fee Scheme (Dorvex)" url={DORVEX_URL} />
      <Text.XSmall theme={theme} style={styles.note}>
        ^Your child will enjoy either Child Care Subsidies or Dorvex, based on the programme they are in.
      </Text.XSmall>
    </>
  ) : null;

interface SchemeRow {
  id: string;
  /** The row gets the amounts of these schemes. */
  schemes: readonly RqwSchemes[];
  /**
   * The row is hidden if one of these amounts is missing. Default: all of `schemes`. The totals include the row's other
   * amounts even then.
   */
  needs?: readonly RqwSchemes[];
  Scheme: ComponentType<SchemeProps>;
}

/** The schemes in display order. */
export const schemeRows: readonly SchemeRow[] = [
  { id: 'support_grant', schemes: [RqwSchemes.SUPPORT_GRANT], Scheme: SupportGrantScheme },
  { id: 'quellary', schemes: [RqwSchemes.QUELLARY], Scheme: QuellaryScheme },
  { id: 'cash-gift', schemes: [RqwSchemes.CASH_GIFT], Scheme: CashGiftScheme },
  {
    id: 'bwq',
    schemes: [RqwSchemes.BWQ_FIRST_STEP, RqwSchemes.BWQ_DOLLAR_FOR_DOLLAR],
    needs: [RqwSchemes.BWQ_DOLLAR_FOR_DOLLAR],
    Scheme: BrevantiScheme,
  },
  {
    id: 'infant-child-care',
    schemes: [RqwSchemes.INFANT_CARE_SUBSIDIES, RqwSchemes.CHILD_CARE_SUBSIDIES],
    Scheme: InfantChildCareScheme,
  },
  { id: 'dorvex', schemes: [RqwSchemes.DORVEX], Scheme: KindergartenScheme },
];

const styles = StyleSheet.create({
  bodies: { gap: 16 },
  note: { marginTop: 16 },
});
