/*
 * Gives each service its own stack table: a first route and rows that tie a route name to a
 * registered screen, its title, the parameters that make it another record and, where one step
 * back is not enough, a way back. Rows for campaigns, payments and their finishing are reused
 * under a route name of each stack's own, so a payment stays in the stack where it began. The
 * tables are plain data built once on import; the title and back functions in them run later with
 * the parameters of the route. Only the ticket purchase computes its way back, and both of its
 * steps build the question through the same helper.
 */
import { clock } from '../../clock';
import { type Params, stack, titled } from './row';
import { campaign, finishing, payment } from './shared';

/**
 * Stands in the public transport and the parking stack under two route names, both leading to the
 * one registered screen. Without an identity, other parameters don't make it another record.
 */
const regulations = { screen: 'TicketServiceRegulationsScreen', title: { text: 'Regulamin' } } as const;
/**
 * Shared by the same two stacks as the regulations, so a change here shows in both.
 */
const invoices = { screen: 'OperatorVatInfoScreen', title: { text: 'Reklamacje i faktury VAT' } } as const;
/**
 * Title of the purchase screens for public transport and for parking. The tolls have a purchase
 * too, but it keeps the title of its own stack.
 */
const buyTicket = { text: 'Kup bilet' } as const;
/**
 * Title of every toll screen but three: the ticket details take theirs from the parameter "title"
 * and stay blank without it, the confirmation brings its own with the shared payment row, and the
 * finishing screen has no header.
 */
const toll = { text: 'e-TOLL' } as const;
/**
 * Used by the first screen, the posting form and the campaign, which has no title in its shared
 * row and so needs one added.
 */
const parcels = { text: 'Inpost' } as const;
/**
 * Title of the company, category and confirmation screens. The first screen of that stack goes
 * without, as its header is the verification banner or nothing.
 */
const vouchers = { text: 'Talvek' } as const;
/**
 * Title of the two screens that show a single voucher; both tell their records apart by "uuid".
 */
const voucher = { text: 'Bon' } as const;

/** While a ticket is reserved, leaving its purchase asks first. */
const leaveReservation = (lockTime: unknown, dataSource: unknown, carrierId: unknown) => ({
  ask: 'AbandonTicketPurchaseModal',
  with: { lockTime, dataSource, carrierId },
});

/** Tickets, parking, tolls, parcels, gift cards, games, vouchers and the currency calculator. */
export const serviceTables = {
  PublicTransportStack: stack('PublicTransport', {
    PublicTransport: { screen: 'PublicTransportScreen', title: 'public_transport' },
    PublicTransportBuyTicket: {
      screen: 'PublicTransportBuyTicketScreen',
      title: buyTicket,
      // Asks only when the flag is exactly true; a missing flag or another truthy value such as 1
      // leads straight to the first screen. The parameter names differ in their first letter,
      // lower case for the lock time and upper case for the others, and have to match what the
      // caller passes, since nobody checks them. The const assertion keeps the route name a
      // literal type.
      back: (params: Params) =>
        params.PublicTransportBuyTicketShowBackModal === true
          ? leaveReservation(
              params.publicTransportBuyTicketLockTime,
              params.PublicTransportDataSource,
              params.PublicTransportCarrierId,
            )
          : ({ to: 'PublicTransport' } as const),
    },
    PublicTransportConfirmation: {
      ...payment,
      // Works on what the purchase passed along in "dataBack". It asks only while giving up is
      // possible and the time has not come: with validUntil 1000 it asks at 999 and no longer at
      // 1000. Without "dataBack", or without "validUntil", the comparison fails and the way leads
      // to the purchase without a question. Where mayGiveUp() says yes, "ticketData" has to be
      // there, because its fields are read unguarded. Otherwise the purchase gets "ticketData"
      // back as its parameter. The clock is read at each call, so the same screen can answer
      // differently later.
      back: ({ dataBack, validUntil }: Params) => {
        const ticketData = dataBack?.ticketData;
        // What has run out by itself needs no giving up.
        return dataBack?.mayGiveUp() && clock.now() < validUntil
          ? leaveReservation(ticketData.backModalInfoLockTime, ticketData.dataSource, ticketData.carrierId)
          : ({ to: 'PublicTransportBuyTicket', params: { ticketData } } as const);
      },
    },
    PublicTransportRegulations: regulations,
    PublicTransportVat: invoices,
    PublicTransportHistoryDetail: {
      screen: 'PublicTransportHistoryDetailScreen',
      title: titled('screenTitle', 'public_transport'),
      identity: ['ticketId'],
    },
    PublicTransportProlong: {
      screen: 'PublicTransportProlongScreen',
      title: { text: 'Przedłuż ważność' },
    },
    PublicTransportCampaign: { ...campaign, title: 'public_transport' },
  }),

  ParkingStack: stack('Parking', {
    Parking: { screen: 'ParkingScreen', title: { text: 'Parking' } },
    ParkingPlateSettings: { screen: 'ParkingPlateSettingsScreen', title: { text: 'Zapisane samochody' } },
    ParkingAddPlate: { screen: 'ParkingAddPlateScreen', title: { text: 'Dodaj samochód' } },
    ParkingActiveTicketDetail: {
      screen: 'ParkingActiveTicketDetailScreen',
      title: { text: 'Aktywny bilet' },
    },
    ParkingHistoryDetail: {
      screen: 'ParkingHistoryDetailScreen',
      title: { text: 'Bilet' },
      identity: ['item'],
    },
    ParkingBuyTicket: { screen: 'ParkingBuyTicketScreen', title: buyTicket },
    ParkingCampaign: { ...campaign, title: { text: 'Parking' } },
    ParkingTransferConfirmation: payment,
    ParkingRegulations: regulations,
    ParkingVat: invoices,
  }),

  AllEtollStack: stack('AllEtoll', {
    AllEtoll: { screen: 'AllEtollScreen', title: toll },
    EtollVehicle: { screen: 'EtollVehicleScreen', title: toll },
    EtollCampaign: { ...campaign, title: toll },
    EtollBuyTicket: { screen: 'EtollBuyTicketScreen', title: toll, identity: 'all' },
    EtollTicketDetails: {
      screen: 'EtollTicketDetailsScreen',
      title: titled('title'),
      identity: ['item'],
    },
    EtollPersonalizeVehicle: { screen: 'EtollPersonalizeVehicleScreen', title: toll },
    EtollTransferConfirmation: payment,
    EtollTransferFinishing: finishing,
  }),

  InpostStack: stack('Inpost', {
    Inpost: { screen: 'InpostScreen', title: parcels },
    InpostPost: { screen: 'InpostPostScreen', title: parcels, identity: ['receiverData'] },
    InpostTransferConfirmation: payment,
    InpostTransferFinishing: finishing,
    InpostCampaign: { ...campaign, title: parcels },
  }),

  EntertainmentStack: stack('Entertainment', {
    Entertainment: { screen: 'EntertainmentScreen', title: 'entertainment' },
    EntertainmentDetail: {
      screen: 'EntertainmentDetailScreen',
      title: titled('screenTitle', 'entertainment'),
      identity: ['item'],
    },
    EntertainmentHistoryDetail: {
      screen: 'EntertainmentHistoryDetailScreen',
      title: titled('screenTitle', 'entertainment'),
      identity: ['couponId'],
    },
    EntertainmentTransferConfirmation: payment,
    EntertainmentManual: { screen: 'EntertainmentManualScreen', title: 'manual', identity: ['pointData'] },
    EntertainmentCampaign: { ...campaign, title: 'entertainment' },
  }),

  GamesAndSoftwareStack: stack('GamesAndSoftware', {
    GamesAndSoftware: { screen: 'GamesAndSoftwareScreen', header: 'none' },
    GamesAndSoftwareDetail: {
      screen: 'GamesAndSoftwareDetailScreen',
      title: titled('screenTitle', 'games_and_software'),
      identity: ['productId'],
    },
    GamesAndSoftwareHistoryDetail: {
      screen: 'GamesAndSoftwareHistoryDetailScreen',
      title: titled('screenTitle', 'games_and_software'),
      identity: ['orderId'],
    },
    GamesAndSoftwareTransferConfirmation: payment,
    GamesAndSoftwareCampaign: { ...campaign, title: 'games_and_software' },
    GamesAndSoftwarePayPal: {
      screen: 'GamesAndSoftwarePayPalScreen',
      title: 'games_and_software',
      identity: 'all',
    },
  }),

  MainTalvekStack: stack('MainTalvek', {
    MainTalvek: { screen: 'MainTalvekScreen', header: 'verify' },
    CompanyTalvek: { screen: 'CompanyTalvekScreen', title: vouchers, identity: ['uuid'] },
    VoucherCategory: { screen: 'VoucherCategoryScreen', title: vouchers, identity: ['id'] },
    VoucherLimit: {
      screen: 'VoucherLimitScreen',
      title: 'single_order',
      identity: ['shopData'],
      isStep: true,
    },
    VoucherLimitAgreements: {
      screen: 'VoucherLimitAgreementsScreen',
      title: 'agreements',
      identity: 'all',
      isStep: true,
    },
    VoucherLimitSumUp: { screen: 'VoucherLimitSumUpScreen', title: 'summary', identity: 'all' },
    Voucher: { screen: 'VoucherScreen', title: voucher, identity: ['uuid'] },
    VoucherNew: { screen: 'VoucherNewScreen', title: voucher, identity: ['uuid'] },
    UseVoucher: { screen: 'UseVoucherScreen', title: 'use', identity: ['code'] },
    VoucherTransferConfirmation: {
      screen: 'VoucherTransferConfirmationScreen',
      title: vouchers,
      identity: 'all',
    },
    ShowBarcode: { screen: 'ShowBarcodeScreen', title: 'barcode', identity: ['barcode'] },
    ShowVoucher: { screen: 'ShowVoucherScreen', title: 'preview', identity: ['uuid'] },
    SendTo: { screen: 'SendToScreen', title: 'give_voucher', identity: ['id'] },
    TalvekTransferConfirmation: {
      screen: 'TransferConfirmationScreen',
      title: 'transfer',
      identity: 'all',
    },
    TalvekCampaign: { ...campaign, header: 'none' },
  }),

  CurrencyCalculationStack: stack('CurrencyCalculation', {
    CurrencyCalculation: { screen: 'CurrencyCalculationScreen', title: 'currency_calculation' },
    CurrencyCalculationCampaign: { ...campaign, title: 'currency_calculation' },
  }),
};
