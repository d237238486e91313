/** What of the remote configuration features read; each is absent until it arrives. Its values are texts. */
export interface FeatureConfigs {
  /**
   * Counts and flags in here are texts as well: "false" is truthy, and "3" needs converting before
   * it is counted with.
   */
  chatAIConfig?: {
    mode: string;
    url: string;
    urlSSE: string;
    tokenSSE: string;
    retryCountMax?: string;
    saveQueryToUsersDevicesHistoryActions?: string;
    subMenuCoin?: string;
  };
  chatAIStripeConfig?: { mode: string; url: string; apiKey?: string; appleMerchantIdentifier: string };
  chatModalVisible?: boolean;
  aasaConfig?: { aasaAvailable?: string; aasaMode?: string; aasaUserMode?: string };
  etollConfig?: { etollAvailable?: string; etollMode?: string; etollUserMode?: string };
  netCreditConfig?: { netCreditAvailable?: string; netCreditMode?: string; netCreditUserMode?: string };
  /**
   * Once this is present, `mobiletUserMode` is there too but may be null, while its counterparts
   * above may be absent.
   */
  mobiletConfig?: {
    mobiletAvailable?: string;
    mobiletMode: string;
    mobiletUserMode: string | null;
    mobiletUrl: string;
  };
  profiAutoConfig?: { url?: string; url_web?: string; mode: string };
  orvaneConfig?: { url?: string; mode: string };
  TalvekConfig?: { webViewMode?: string; webViewUrl?: string };
  /**
   * Convert these before comparing: as texts, "5" is greater than "10". Each may be absent by
   * itself, so a reader needs a fallback for each.
   */
  topUpPaymentsConfig?: {
    paymenterioMinAmount?: string;
    dotpayMinAmount?: string;
    paypalMinAmount?: string;
    dpayMinAmount?: string;
    paysafescashMinAmount?: string;
  };
  funnelConfig?: { mobilet: boolean };
}
