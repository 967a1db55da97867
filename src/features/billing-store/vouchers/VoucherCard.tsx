import { View } from 'react-native'
import type { Voucher, VoucherBalance } from '@/core/api/vouchers'
import { translate } from '@/core/texts/translate'
import { money } from '@/core/utils/money'
import { EntryButtons } from '@/ui/basics/EntryButtons'
import { LuProgressBar } from '@/ui/basics/LuProgressBar'
import { LuTouchableOpacity } from '@/ui/basics/LuTouchableOpacity'
import { UIText } from '@/ui/basics/UIText'
import { useSmMediaQuery } from '@/ui/theme/responsive'
import { themed } from '@/ui/theme/theme'

const useStyles = themed(theme => ({
  ticket: {
    flexGrow: 1,
    overflow: 'hidden',
    gap: theme.space(3),
    padding: theme.space(4),
    paddingLeft: theme.space(6),
    borderWidth: 1,
    borderLeftWidth: 4,
    borderRadius: theme.radius.sm,
    borderColor: theme.color('primary.500'),
    backgroundColor: theme.color('blueLight'),
  },
  personal: { borderColor: theme.color('blueLight'), borderLeftColor: theme.color('success.500') },
  notch: {
    position: 'absolute',
    left: -4,
    top: '50%',
    width: 10,
    height: 20,
    marginTop: -10,
    borderTopRightRadius: theme.radius.full,
    borderBottomRightRadius: theme.radius.full,
    backgroundColor: theme.color('white'),
  },
  head: { flexDirection: 'row', alignItems: 'flex-start', gap: theme.space(2) },
  words: { flex: 1, gap: 2 },
  edit: { marginVertical: -12, marginRight: -12 },
  facts: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: theme.space(2) },
  fact: {
    paddingHorizontal: theme.space(2),
    paddingVertical: theme.space(1),
    borderRadius: theme.radius.sm,
    backgroundColor: theme.color('primary.50'),
  },
  action: { minHeight: 44, marginVertical: -8 },
  purchase: { marginLeft: 'auto' },
  redeem: { alignSelf: 'flex-start' },
  hours: { flexDirection: 'row', justifyContent: 'space-between', gap: theme.space(3) },
  noVoucher: {
    alignItems: 'center',
    gap: theme.space(1),
    padding: theme.space(6),
    borderRadius: theme.radius.sm,
    backgroundColor: theme.color('blueLight'),
  },
}))

type VoucherCardProps = {
  voucher: Voucher
  /** For those who may buy it. */
  onPurchase?: () => void
  /** For those who may change it. */
  onEdit?: () => void
}

/** A pack of hours on offer. */
export function VoucherCard({ voucher, onPurchase, onEdit }: VoucherCardProps) {
  const styles = useStyles()
  const isSmall = useSmMediaQuery()
  const { title, description, total_hours, price } = voucher
  return (
    <View style={styles.ticket}>
      <View style={styles.notch} />
      <View style={styles.head}>
        <View style={styles.words}>
          <UIText size={isSmall ? 14 : 16} weight="bold" color="primary.800">
            {title}
          </UIText>
          <UIText size={12} color="black60">
            {description}
          </UIText>
        </View>
        {onEdit && (
          <View style={styles.edit}>
            <EntryButtons name={title} onEdit={onEdit} />
          </View>
        )}
      </View>
      <View style={styles.facts}>
        <Fact label="LABEL_HOUR">{`${total_hours} ${translate('LABEL_HOURS')}`}</Fact>
        <Fact label="LABEL_PRICE">{money(price)}</Fact>
        {onPurchase && (
          <LuTouchableOpacity onPress={onPurchase} style={[styles.action, styles.purchase]}>
            <UIText weight="bold" color="primary.800">
              {translate('BTN_PURCHASE').toUpperCase()}
            </UIText>
          </LuTouchableOpacity>
        )}
      </View>
    </View>
  )
}

function Fact({ label, children }: { label: string; children: string }) {
  const styles = useStyles()
  return (
    <UIText size={12} style={styles.fact}>
      {`${translate(label)}: `}
      <UIText size={12} weight="semiBold">
        {children}
      </UIText>
    </UIText>
  )
}

type VoucherBalanceCardProps = {
  balance: VoucherBalance
  /** For those who may spend the hours. */
  onAvailExtraCare?: () => void
}

/** How many hours of care are left: few of them are red. */
export function VoucherBalanceCard({ balance, onAvailExtraCare }: VoucherBalanceCardProps) {
  const styles = useStyles()
  const isSmall = useSmMediaQuery()
  const { title, description, remaining_hours = 0, total_hours } = balance
  const hours = (count: number) => `${count} ${translate('LABEL_HOURS')}`
  const remaining = `${hours(remaining_hours)} ${translate('LABEL_REMAINING')}`
  const width = isSmall ? '100%' : '60%'
  return (
    <View style={[styles.ticket, styles.personal]}>
      <View style={styles.notch} />
      <View style={styles.words}>
        <UIText size={isSmall ? 14 : 16} weight="semiBold" color="black60">
          {title}
        </UIText>
        <UIText size={12} color="black60">
          {description}
        </UIText>
      </View>
      <View style={{ width, gap: 4 }}>
        <LuProgressBar
          aria-label={remaining}
          progress={remaining_hours / (total_hours || 10)}
          color={remaining_hours > 0 && remaining_hours < 5 ? 'error.500' : 'success.500'}
        />
        <View style={styles.hours}>
          <UIText size={12}>
            <UIText size={12} weight="bold">
              {hours(remaining_hours)}
            </UIText>
            {` ${translate('LABEL_REMAINING')}`}
          </UIText>
          <UIText size={12} weight="bold">
            {hours(total_hours)}
          </UIText>
        </View>
      </View>
      {onAvailExtraCare && (
        <LuTouchableOpacity onPress={onAvailExtraCare} style={[styles.action, styles.redeem]}>
          <UIText weight="bold" color="primary.800">
            {translate('BTN_REDEEM_VOUCHER').toUpperCase()}
          </UIText>
        </LuTouchableOpacity>
      )}
    </View>
  )
}

/** Stands in place of the balance of a child that has none. */
export function NoVoucherPurchased() {
  const styles = useStyles()
  return (
    <View style={styles.noVoucher}>
      <UIText text="LABEL_NO_VOUCHER_PURCHASED" weight="semiBold" color="black60" align="center" />
      <UIText text="HINT_NO_VOUCHER_AVAILABLE" size={12} color="black60" align="center" />
    </View>
  )
}
