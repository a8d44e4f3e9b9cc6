import { ZqWebView } from "#components/web_view/web_view.tsx";
import { ACCOUNT_SITE } from "#core/http/addresses.ts";
import { useNavigate } from "#core/use_navigate.ts";

const POLICY = `${ACCOUNT_SITE}/privacy_policy.html`;

/** The maker's page with what readers agree to. Its link to the privacy policy leads to our own page of that. */
export default function UserAgreementScreen() {
  const navigate = useNavigate();
  const open = (url: string) => {
    navigate(url === POLICY ? "/privacyPolicy" : url);
    return false;
  };
  return <ZqWebView title="用户服务协议" url={`${ACCOUNT_SITE}/terms_of_service.html`} onNavigationRequest={open} />;
}
