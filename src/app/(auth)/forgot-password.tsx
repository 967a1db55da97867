import { NotBuiltYet } from '@/shell/NotBuiltYet'

export default function ForgotPasswordPage() {
  return <NotBuiltYet name="Forgot password" />
}
