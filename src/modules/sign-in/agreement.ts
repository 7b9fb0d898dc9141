import { ref } from 'vue'
import { overlay } from '@/host/dialogs'
import { later } from '@/host/later'
import { toast } from '@/host/toast'
import type { AppWindow } from '@/host/windows'

const AgreementBox = later(() => import('./AgreementBox.vue'))

/** Nothing goes on before the service agreement and the privacy policy are ticked. */
export function useAgreement(here: AppWindow) {
  const agreed = ref(false)
  /** The box was accepted once: from then on a word is enough. */
  let boxAccepted = false

  async function showAgreement() {
    if (await overlay<boolean>(here, AgreementBox)) boxAccepted = true
  }

  return {
    agreed,
    showAgreement,
    withAgreement(action: () => unknown) {
      if (agreed.value) action()
      else if (boxAccepted) toast('请勾选同意服务协议和用户隐私政策')
      else showAgreement()
    },
  }
}
