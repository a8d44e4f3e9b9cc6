import { ZqWebView } from "#components/web_view/web_view.tsx";
import { Application } from "#core/application.ts";
import { ACCOUNT_SITE } from "#core/http/addresses.ts";
import { usePageContext } from "#toolkit/page_context.ts";

const POLICY = `${ACCOUNT_SITE}/privacy_policy.html`;

/** The maker's page with what readers agree to. Its link to the privacy policy leads to our own page of that. */
export default function UserAgreementScreen() {
  const context = usePageContext();
  const open = (url: string) => {
    void Application.router.navigateTo(context, url === POLICY ? "/privacyPolicy" : url);
    return false;
  };
  return <ZqWebView title="用户服务协议" url={`${ACCOUNT_SITE}/terms_of_service.html`} onNavigationRequest={open} />;
}
